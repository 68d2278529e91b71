import { Alert } from 'react-native';

import { DOUBLE_TAP_MS, isYes, type ShowAlert } from './types';

export const showAlert: ShowAlert = (title, message, buttons, options) => {
  const shown = performance.now();
  // Any press closes the system's dialog: after one that came too soon it asks again.
  const guarded = buttons?.map((button) => ({
    ...button,
    onPress: () =>
      isYes(button) && performance.now() - shown < DOUBLE_TAP_MS
        ? showAlert(title, message, buttons, options)
        : button.onPress?.(),
  }));
  Alert.alert(title, message, guarded, options);
};
