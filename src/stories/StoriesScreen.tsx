import { Stack } from 'expo-router';

import { useRouteParams } from '@/kit/frames/useRouteParams';

import { StoryComposer } from './composer/StoryComposer';
import { OpenedStory } from './viewer/OpenedStory';

/** Where every link about stories leads: to the one it names, or to a new one. */
export function StoriesScreen() {
  const { id, seller, listing } = useRouteParams('id', 'seller', 'listing');
  if (!id) return <StoryComposer preset={Number(listing) || undefined} />;
  return (
    <>
      <Stack.Screen options={{ animation: 'fade', contentStyle: { backgroundColor: '#000' } }} />
      {/* A link to another story keeps the screen. */}
      <OpenedStory key={`${seller} ${id}`} id={Number(id)} seller={Number(seller) || 0} />
    </>
  );
}
