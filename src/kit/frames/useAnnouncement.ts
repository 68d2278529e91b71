import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Long enough to skip the title of a placeholder that is shown while the page loads. */
const DELAY_MS = 500;

/**
 * Makes screen readers announce a text when the screen comes to the front and when the text changes. Android
 * announces new windows by itself, but not new pages.
 */
export function useAnnouncement(words: string): void {
  useFocusEffect(
    useCallback(() => {
      const announce = () => AccessibilityInfo.announceForAccessibility(words);
      const timer = words ? setTimeout(announce, DELAY_MS) : undefined;
      return () => clearTimeout(timer);
    }, [words]),
  );
}
