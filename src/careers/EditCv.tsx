import { useRouter } from 'expo-router';

import { Button } from '@/kit/controls/Button';

/** The way to the user's CV, which everything here goes by. */
export function EditCv({ outline }: { outline?: boolean }) {
  const router = useRouter();
  return (
    <Button
      outline={outline}
      title="تحرير السيرة"
      onPress={() => router.push({ pathname: '/specialists', params: { section: 'cv' } })}
    />
  );
}
