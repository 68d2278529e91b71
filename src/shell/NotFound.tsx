import { Screen } from '@/kit/Screen';
import { NotThere } from '@/kit/states';

/** For addresses that lead nowhere, such as an old link. */
export function NotFound() {
  return (
    <Screen title="">
      <NotThere />
    </Screen>
  );
}
