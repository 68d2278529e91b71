import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { alerts } from '@/testing/device';
import { replaceInReplies } from '@/testing/replaceInReplies';
import { press, showScreen, wait, write } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';

import { StoryComposer } from './StoryComposer';

const LISTINGS = `
بيانو خشب
guitars | 9000 | المعادي | seller | 2m | oud brown

كنبة ثلاثة مقاعد
living | 1000 | المعادي | seller | 1m | sofa blue
`;

const chosen = () =>
  screen
    .queryAllByRole('radio', { checked: true })
    .map(({ props }) => props.accessibilityLabel)
    .find((label) => /^(كنبة|بيانو)/.test(label));

test('a story begins with a listing that has none, and stays with it', async () => {
  const stories = { listing: 0 };
  const { marketplace } = await showScreen(<StoryComposer />, {
    as: 'seller',
    prepare(market) {
      const published = market.publish(LISTINGS);
      [, stories.listing] = published as [number, number];
      replaceInReplies(market, /stories$/, stories);
      market.misbehave({ path: '/api/m/stories', how: { delay: 3000 } });
    },
  });
  // Until the stories are known, nobody writes for one that may not be meant.
  expect(chosen()).toBeUndefined();
  expect(screen.queryByText('وصف قصير')).toBeNull();
  await wait(3000);
  expect(chosen()).toBe('بيانو خشب');

  write(/^مثال/, 'صوته دافئ');
  marketplace.publish('كنبة زاوية\nliving | 1000 | المعادي | seller | 0m | sofa blue');
  act(() => router.push('/chat'));
  act(() => router.back());
  await wait(3000);
  screen.getByLabelText('كنبة زاوية');
  expect(chosen()).toBe('بيانو خشب');
});

test('another story, while one waits to be paid for, is another listing’s and begins anew', async () => {
  const params = { preset: 0 };
  const Composer = () => <StoryComposer {...params} />;
  const { marketplace } = await showScreen(<Composer />, {
    as: 'seller',
    prepare: (market) => void ([, params.preset] = market.publish(LISTINGS) as [number, number]),
  });
  expect(chosen()).toBe('كنبة ثلاثة مقاعد');
  write(/^مثال/, 'مريحة جدًا');
  await press(screen.getByText(/^متابعة للدفع/).props.children);
  // It goes on waiting, also for somebody who would rather not cancel it.
  await press('إلغاء الطلب');
  await act(async () => alerts.at(-1)!.buttons[0]!.onPress!());
  await wait();
  expect((await visitorsOf(marketplace).seller.call('stories')).pending).toHaveLength(1);
  await press('إعلان مميز آخر');
  expect(chosen()).toBe('بيانو خشب');
  expect(screen.queryByDisplayValue('مريحة جدًا')).toBeNull();
});
