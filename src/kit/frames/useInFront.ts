import { useNavigation } from 'expo-router';

/**
 * Gives a function that tells whether this screen is in front. Ask it after waiting for a reply and
 * before navigating: whoever has gone on meanwhile should stay where they are.
 */
export function useInFront(): () => boolean {
  const navigation = useNavigation();
  return () => navigation.isFocused();
}
