import { Alert } from 'react-native';

import { DOUBLE_TAP_MS, isYes, type ShowAlert } from './types';

export const showAlert: ShowAlert = (title, message, buttons, options) => {
  const shown = performance.now();
  // Android closes the dialog at any press, so it opens again after a press that came too soon.
  const guarded = buttons?.map((button) => ({
    ...button,
    onPress: () => {
      const isTooSoon = isYes(button) && performance.now() - shown < DOUBLE_TAP_MS;
      if (isTooSoon) showAlert(title, message, buttons, options);
      else button.onPress?.();
    },
  }));
  Alert.alert(title, message, guarded, options);
};
