import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Until the page stands. One that only fills its place while it loads is not told. */
const ARRIVAL_MS = 500;

/**
 * A screen reader says these words when the screen comes to the front, and when they change: Android
 * names a new window by itself, not a new page.
 */
export function useSpoken(words: string): void {
  useFocusEffect(
    useCallback(() => {
      const tell = () => AccessibilityInfo.announceForAccessibility(words);
      const timer = words ? setTimeout(tell, ARRIVAL_MS) : undefined;
      return () => clearTimeout(timer);
    }, [words]),
  );
}
