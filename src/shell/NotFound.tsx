import { NotThere } from '@/kit/data/states';
import { Screen } from '@/kit/frames/Screen';

/** The screen for unknown addresses, such as old links. */
export function NotFound() {
  return (
    <Screen title="">
      <NotThere />
    </Screen>
  );
}
