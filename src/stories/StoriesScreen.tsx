import { Stack } from 'expo-router';

import { useRouteParams } from '@/kit/frames/useRouteParams';

import { StoryComposer } from './composer/StoryComposer';
import { OpenedStory } from './viewer/OpenedStory';

/** Opens the story that a link names, or the form for a new one. */
export function StoriesScreen() {
  const { id, seller, listing } = useRouteParams('id', 'seller', 'listing');
  if (!id) return <StoryComposer preset={Number(listing) || undefined} />;
  return (
    <>
      <Stack.Screen options={{ animation: 'fade', contentStyle: { backgroundColor: '#000' } }} />
      {/* The key restarts the viewer: a link to another story opens in this same screen. */}
      <OpenedStory key={`${seller} ${id}`} id={Number(id)} sellerId={Number(seller) || 0} />
    </>
  );
}
