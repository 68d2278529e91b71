import { useRouter } from 'expo-router';

import { Button } from '@/kit/controls/Button';

/** Opens the user's CV, which the career tools are based on. */
export function EditCvButton({ outline }: { outline?: boolean }) {
  const router = useRouter();
  return (
    <Button
      outline={outline}
      title="تحرير السيرة"
      onPress={() => router.push({ pathname: '/specialists', params: { section: 'cv' } })}
    />
  );
}
