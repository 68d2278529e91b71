import { useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';

import { mayLeave } from './Alert';

/** While something on this screen isn't saved, whoever goes back is asked first. */
export function useUnsaved(unsaved: boolean): void {
  const navigation = useNavigation();
  usePreventRemove(unsaved, async ({ data: { action } }) => {
    // A browser's own way back has changed the address already.
    const gone = action.type === 'RESET';
    if (await mayLeave(!gone)) navigation.dispatch(action);
  });
}
