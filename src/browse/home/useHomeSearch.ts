import { useFocusEffect } from 'expo-router';
import { useCallback, useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';

import { onBack } from '@/platform/backButton';

import type { SearchPick } from '../useSearch';
import { useRouteSearch } from './useRouteSearch';

/** The home page's search. Without one the page shows the feed, and while the user types, suggestions. */
export function useHomeSearch() {
  const [typing, setTyping] = useState(false);
  const field = useRef<TextInput>(null);

  const startTyping = () => setTyping(true);

  /** Keeps the search and its text. */
  function stopTyping(): void {
    Keyboard.dismiss();
    setTyping(false);
  }

  /** Focuses the search field. If it isn't mounted yet, it is mounted with the focus. */
  const focusField = () => (field.current ? field.current.focus() : startTyping());

  const search = useRouteSearch(stopTyping);
  const inFeed = !typing && !search.query;

  /** Returns to the feed. */
  function endSearch(): void {
    search.clear();
    stopTyping();
  }

  function submit(text: string): void {
    search.submit(text);
    stopTyping();
  }

  function pick(suggestion: SearchPick): void {
    search.pick(suggestion);
    stopTyping();
  }

  /** Goes back from typing to the results, or from the results to the feed. False in the feed. */
  function goBack(): boolean {
    if (inFeed) return false;
    if (typing && search.query) search.resetText();
    else search.clear();
    stopTyping();
    return true;
  }
  useFocusEffect(useCallback(() => onBack(goBack), [goBack]));

  return {
    search,
    typing,
    inFeed,
    field,
    startTyping,
    stopTyping,
    focusField,
    endSearch,
    submit,
    pick,
    goBack,
  };
}
