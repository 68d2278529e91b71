/*
 * Runs the composer against a simulated marketplace and checks which listing it chooses, what
 * survives a second story, and where a confirmed payment leads. Each test publishes the same two
 * listings and then acts as their seller. Time is advanced by explicit waits, so the delays set in
 * a test decide which reply arrives first.
 */
import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { Api } from '@/core/marketApi';
import { MINUTE } from '@/lib/durations';
import { alerts, setForeground } from '@/testing/device';
import { replaceInReplies } from '@/testing/replaceInReplies';
import { press, showScreen, wait, write } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';

import { StoryComposer } from './StoryComposer';

/**
 * Publishing returns the ids in this order: first the piano, then the sofa.
 */
const LISTINGS = `
بيانو خشب
guitars | 9000 | المعادي | seller | 2m | oud brown

كنبة ثلاثة مقاعد
living | 1000 | المعادي | seller | 1m | sofa blue
`;

/**
 * Plans are checked radios as well, so the label is matched against the first words of the
 * listings' titles.
 */
const chosenTitle = () =>
  screen
    .queryAllByRole('radio', { checked: true })
    .map(({ props }) => props.accessibilityLabel)
    .find((label) => /^(كنبة|بيانو)/.test(label));

test('the form for a story chooses a listing without one, and keeps it when a newer listing appears', async () => {
  const storyFields = { listing: 0 };
  const { marketplace } = await showScreen(<StoryComposer />, {
    as: 'seller',
    prepare(newMarketplace) {
      const published = newMarketplace.publish(LISTINGS);
      // Takes the second id, which gives the sofa the story and leaves the piano as the only
      // listing without one.
      [, storyFields.listing] = published as [number, number];
      replaceInReplies(newMarketplace, /stories$/, storyFields);
      // Holds the feed back for 3000 ms, which opens a window where the listings are there but the
      // feed isn't.
      newMarketplace.misbehave({ path: '/api/m/stories', how: { delay: 3000 } });
    },
  });
  // Until the stories have loaded, the form can't know which listing has no story.
  expect(chosenTitle()).toBeUndefined();
  // The caption step is rendered only once a listing is chosen.
  expect(screen.queryByText('وصف قصير')).toBeNull();
  await wait(3000);
  expect(chosenTitle()).toBe('بيانو خشب');

  write(/^مثال/, 'صوته دافئ');
  marketplace.publish('كنبة زاوية\nliving | 1000 | المعادي | seller | 0m | sofa blue');
  // Leaving the screen and coming back makes it load the listings again.
  act(() => router.push('/chat'));
  act(() => router.back());
  await wait(3000);
  // Throws if the new listing is missing, so the next check can't pass merely because nothing was
  // reloaded.
  screen.getByLabelText('كنبة زاوية');
  expect(chosenTitle()).toBe('بيانو خشب');
});

test('a second story starts empty and with another listing while the first one is unpaid', async () => {
  const params = { preset: 0 };
  // The preset's id exists only after publishing, so the wrapper reads it at render time.
  const Composer = () => <StoryComposer {...params} />;
  const { marketplace } = await showScreen(<Composer />, {
    as: 'seller',
    prepare: (newMarketplace) =>
      void ([, params.preset] = newMarketplace.publish(LISTINGS) as [number, number]),
  });
  expect(chosenTitle()).toBe('كنبة ثلاثة مقاعد');
  write(/^مثال/, 'مريحة جدًا');
  // The button's text includes the price, so it is found by its beginning and then pressed by its
  // full text.
  await press(screen.getByText(/^متابعة للدفع/).props.children);
  // Answering "no" to the question keeps the payment.
  await press('إلغاء الطلب');
  await act(async () => alerts.at(-1)!.buttons[0]!.onPress!());
  await wait();
  expect((await visitorsOf(marketplace).seller.call('stories')).pending).toHaveLength(1);
  await press('إعلان مميز آخر');
  // The sofa is still the preset, but the draft skips it because its story has been submitted.
  expect(chosenTitle()).toBe('بيانو خشب');
  expect(screen.queryByDisplayValue('مريحة جدًا')).toBeNull();
});

test('a payment that is confirmed while the app is in the background leads to its story', async () => {
  const { marketplace, address, update } = await showScreen(<StoryComposer />, {
    as: 'seller',
    prepare: (newMarketplace) => void newMarketplace.publish(LISTINGS),
  });
  await press(screen.getByText(/^متابعة للدفع/).props.children);
  // Unmounting drops the composer's state, so the payment shown next has to come from the feed.
  await update(<></>);
  await update(<StoryComposer />);
  screen.getByText('ادفع لتفعيل إعلانك المميز');

  // Delays the payment's reply, so that the feed, which no longer has the payment, loads first.
  const { storyPayment } = Api;
  jest.spyOn(Api, 'storyPayment').mockImplementation(async (id) => {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    return storyPayment(id);
  });
  const { seller } = visitorsOf(marketplace);
  const [{ story }] = (await seller.call('stories')).pending;
  // The app goes to the background before the payment is made, so it can't react until it returns.
  act(() => setForeground(false));
  await seller.call('PUT stories', { id: story, payer: '01001234567' });
  await wait(15 * MINUTE);
  // Nothing may navigate while the app is in the background.
  expect(address()).toBe('/screen');
  await act(async () => setForeground(true));
  // Matches the delay of the mocked reply, which arrives only now.
  await wait(1000);
  expect(address()).toBe(`/stories?id=${story}`);
});
