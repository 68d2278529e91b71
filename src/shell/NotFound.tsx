import { NotThere } from '@/kit/data/states';
import { Screen } from '@/kit/frames/Screen';

/** For addresses that lead nowhere, such as an old link. */
export function NotFound() {
  return (
    <Screen title="">
      <NotThere />
    </Screen>
  );
}
