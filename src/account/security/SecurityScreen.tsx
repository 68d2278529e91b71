/*
 * Shows the ways to sign in to the account, with the state of identity verification below them.
 * One request loads everything, and its answer is split among the cards: phone, e-mail and linked
 * accounts get their part plus the same reload, so a change in one of them refreshes all four. The
 * identity card changes nothing here. It derives its colour, note and button from the loaded
 * status and leads to the page for the request.
 */
import { useRouter } from 'expo-router';
import IdCard from 'lucide-react-native/icons/id-card';

import { Comms } from '@/core/accountApi';
import type { IdentityStatus } from '@/core/wire/identity';
import { readSecurity } from '@/core/wire/security';
import { Button } from '@/kit/controls/Button';
import { Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { asWritten } from '@/lib/ltr';

import { EmailCard } from './EmailCard';
import { LinkedAccounts } from './LinkedAccounts';
import { PhoneCard } from './PhoneCard';
import { SecurityCard } from './SecurityCard';

/** The phone number, the e-mail address and the linked accounts that can sign in. */
export function SecurityScreen() {
  return (
    <MemberScreen title="الحساب والأمان">
      <Security />
    </MemberScreen>
  );
}

function Security() {
  // readSecurity turns the raw reply into the shape that is destructured below. What isn't social,
  // email or identity stays in the rest object and goes to PhoneCard.
  const overview = useResource(() => Comms.security().then(readSecurity));
  const { reload } = overview;
  return (
    <Loaded of={overview}>
      {({ social, email, identity, ...phone }) => (
        <>
          <PhoneCard {...phone} onChange={reload} />
          <EmailCard email={email} onChange={reload} />
          <LinkedAccounts {...social} onChange={reload} />
          <IdentityCard {...identity} />
        </>
      )}
    </Loaded>
  );
}

function IdentityCard(status: IdentityStatus) {
  const router = useRouter();
  const { verifiedAt, request } = status;
  return (
    <SecurityCard
      title="توثيق الهوية"
      Icon={IdCard}
      tone={verifiedAt ? 'green' : 'navy'}
      note={identityNote(status)}
    >
      {verifiedAt || request?.status === 'pending' ? null : (
        <Button outline title="توثيق هويتي" onPress={() => router.push('/identity')} />
      )}
    </SecurityCard>
  );
}

/**
 * The order of the checks matters: a verified identity wins over whatever request is still
 * attached, and the invitation to verify is left for a status with neither a verification nor a
 * pending or rejected request.
 */
function identityNote({ verifiedAt, request }: IdentityStatus): string {
  if (verifiedAt) return 'هويتك موثّقة وتظهر الشارة على حسابك وإعلاناتك.';
  if (request?.status === 'pending') return 'طلبك قيد المراجعة.';
  if (request?.status === 'rejected') {
    return `يحتاج طلبك تصحيحًا: ${asWritten(request.reason ?? '')}`;
  }
  return 'وثّق هويتك ببطاقة الرقم القومي لتحصل على شارة «هوية موثّقة».';
}
