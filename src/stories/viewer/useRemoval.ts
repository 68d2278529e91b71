/*
 * Builds the two actions that take stories out of the viewer. Both follow the same path: pause,
 * ask, send the request, drop the stories from the cache, and pass `onMove` a position computed
 * without them.
 */
import { setBlocked } from '@/core/contact';
import { Api } from '@/core/marketApi';
import { useAction } from '@/kit/data/useAction';
import { useSignInFirst } from '@/kit/data/useSignInFirst';
import { confirm, type ConfirmOptions } from '@/kit/frames/Alert';

import { forgetStories } from '../storyCache';
import type { SetPaused } from './pause';
import { storyAt, withoutSeller, withoutStory, type Move, type Position } from './position';

/** Deletes the user's own story, or blocks another seller, whose stories then disappear. */
export function useRemoval({
  position,
  setPaused,
  onMove,
}: {
  position: Position;
  setPaused: SetPaused;
  onMove: (move: Move) => void;
}) {
  const signInFirst = useSignInFirst();
  const { run } = useAction({ alerts: true });

  /** Runs the task if the user confirms it. The story pauses in the meantime. */
  async function runIfConfirmed(
    title: string,
    message: string,
    options: ConfirmOptions,
    task: () => Promise<void>,
  ): Promise<void> {
    // The pause covers the request too, not just the question, and it also ends when the user
    // declines.
    setPaused('question', true);
    if (await confirm(title, message, { ...options, danger: true })) await run(task);
    setPaused('question', false);
  }

  const { group, story } = storyAt(position);
  return {
    blockSeller: () =>
      signInFirst(() => {
        // Without a seller id there is nobody to block, so no question appears.
        const sellerId = group?.seller.id;
        if (!sellerId) return;
        void runIfConfirmed(
          'حظر المستخدم',
          'سيُخفى محتواه ومحادثاته عنك. يمكنك إلغاء الحظر من الإعدادات.',
          { action: 'حظر' },
          async () => {
            // The order matters: if the request rejects, the lines after it don't run, so the
            // cache and the viewer keep the seller's stories.
            await setBlocked(sellerId, true);
            forgetStories((story) => story.seller?.id === sellerId);
            onMove(withoutSeller(position, sellerId));
          },
        );
      }),
    deleteStory: () => {
      if (!story) return;
      void runIfConfirmed(
        'إزالة الإعلان المميز؟',
        'سيختفي فورًا من شريط الإعلانات المميزة، ويبقى إعلانك الأصلي منشورًا.',
        { action: 'حذف' },
        async () => {
          // Comes first for the same reason as in `blockSeller`: a story that couldn't be deleted
          // stays visible.
          await Api.deleteStory(story.id);
          forgetStories(({ id }) => id === story.id);
          onMove(withoutStory(position, story.id));
        },
      );
    },
  };
}
