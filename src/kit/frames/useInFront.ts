import { useNavigation } from 'expo-router';

/**
 * Returns a function that tells whether this screen is in front. Call it after a reply, before navigating: a
 * user who has opened another page meanwhile should stay there.
 */
export function useInFront(): () => boolean {
  const navigation = useNavigation();
  return () => navigation.isFocused();
}
