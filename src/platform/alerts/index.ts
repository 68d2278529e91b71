import { Alert } from 'react-native';

import { confirms, DOUBLE_TAP_MS, type ShowAlert } from './types';

export const showAlert: ShowAlert = (title, message, buttons, options) => {
  const openedAt = performance.now();
  // Android closes the dialog at any press, so it opens again after a press that came too soon.
  const guarded = buttons?.map((button) => ({
    ...button,
    onPress: () => {
      const isTooSoon = confirms(button) && performance.now() - openedAt < DOUBLE_TAP_MS;
      if (isTooSoon) showAlert(title, message, buttons, options);
      else button.onPress?.();
    },
  }));
  Alert.alert(title, message, guarded, options);
};
