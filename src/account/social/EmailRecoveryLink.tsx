/*
 * Links to recovery by email if the capabilities include it and otherwise renders nothing, so
 * callers needn't check first.
 */
import { useRouter } from 'expo-router';

import { useCapabilities } from '@/core/capabilities';

import { TextLink } from '../signIn/TextLink';

export function EmailRecoveryLink() {
  const router = useRouter();
  const { emailRecovery } = useCapabilities();
  if (!emailRecovery) return null;
  return (
    <TextLink
      title="فقدت رقمك؟ الاستعادة بالبريد الإلكتروني"
      onPress={() => router.push('/email-recovery')}
    />
  );
}
