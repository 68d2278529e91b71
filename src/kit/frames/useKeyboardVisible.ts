/*
 * Tells a component whether the on-screen keyboard is up, starting from false, switching after
 * each show or hide event, and removing both listeners on unmount.
 */
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

export function useKeyboardVisible(): boolean {
  const [visible, setVisible] = useState(false);
  useEffect(() => {
    const showListener = Keyboard.addListener('keyboardDidShow', () => setVisible(true));
    const hideListener = Keyboard.addListener('keyboardDidHide', () => setVisible(false));
    return () => {
      showListener.remove();
      hideListener.remove();
    };
  }, []);
  return visible;
}
