import { useNavigation } from 'expo-router';

/**
 * Tells, after a wait, whether this screen is still the one that people see: whoever went on in the
 * meantime isn't led away from where they are now.
 */
export function useInFront(): () => boolean {
  const navigation = useNavigation();
  return () => navigation.isFocused();
}
