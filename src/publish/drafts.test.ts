/*
 * Tests how drafts and their photos survive on the phone, with fileTexts standing for the file
 * system as a map from address to content. The first tests cover reading, moving and recovering
 * photos through drafts.ts. The draftKeeper group then checks the pause before saving, publishing,
 * and two forms that share one draft. Files are cleared before each test, but the change count of
 * draftKeeper goes on, so tests compare keepers and not absolute counts.
 */
import { pickers } from '@/platform/pickers';
import { fileTexts } from '@/testing/device';
import { draftFolder, DRAFTS_FOLDER } from '@/upload/draftFolder';

import { draftKeeper } from './draftKeeper';
import { keepDraftImage, pickForDraft, readPublishDraft, writePublishDraft } from './drafts';
import { draftOf, emptyForm } from './form/form';
import { loadFromPhone } from './form/initialForm';

const draftScope = 'live-7-https%3A%2F%2Ftavrio.example';
/**
 * The same address that drafts.ts builds, so that a test can put broken text there directly.
 */
const address = `${draftFolder(draftScope)}draft.json`;
const draft = { ...draftOf(emptyForm('EG')), title: 'دراجة', cat: 'sports' };
const photo = (uri: string) => ({ uri, name: 'a.jpg', size: 9, type: null });

beforeEach(() => fileTexts.clear());

test('readPublishDraft finds photos after the documents folder has moved, and leaves out missing ones', async () => {
  const inDrafts = `${DRAFTS_FOLDER}old/photo-1.jpg`;
  for (const uri of [inDrafts, 'file:///elsewhere/2.jpg']) fileTexts.set(uri, '…');
  // The first three are one photo written in three ways: the current address, a relative one, and
  // one under a former documents folder. The fourth lies outside the drafts and stays unchanged;
  // the last has no file and is dropped.
  const images = [
    inDrafts,
    'tavrio-publish-drafts/old/photo-1.jpg',
    'file:///before/the/update/tavrio-publish-drafts/old/photo-1.jpg',
    'file:///elsewhere/2.jpg',
    `${DRAFTS_FOLDER}old/gone.jpg`,
  ].map(photo);
  await writePublishDraft(draftScope, { ...draft, images });
  const savedDraft = await readPublishDraft(draftScope);
  expect(savedDraft?.title).toBe('دراجة');
  expect(savedDraft?.images.map(({ uri }) => uri)).toEqual([
    inDrafts,
    inDrafts,
    inDrafts,
    'file:///elsewhere/2.jpg',
  ]);
});

// In order: JSON cut off in the middle, a draft without a title, images that are not a list, and a
// list in place of the record.
test.each(['{"title":"cut o', '{"images":[]}', '{"title":"a","images":{}}', '[]'])(
  'readPublishDraft returns null for %s',
  async (text) => {
    fileTexts.set(address, text);
    await expect(readPublishDraft(draftScope)).resolves.toBeNull();
  },
);

test('keepDraftImage moves a picked photo to the draft only once', async () => {
  fileTexts.set('file:///cache/picked', '…');
  const draftPhoto = await keepDraftImage(draftScope, photo('file:///cache/picked'));
  expect(draftPhoto.uri).toMatch(/photo-\d+-[a-z0-9]+\.jpg$/);
  // The address now begins with the draft's folder, so the very same object comes back and no file
  // moves.
  expect(await keepDraftImage(draftScope, draftPhoto)).toBe(draftPhoto);
  // One key is left, which proves that the photo was moved and not copied.
  expect([...fileTexts.keys()]).toEqual([draftPhoto.uri]);
});

test('if Android closes the app while the user picks photos, they are added to the draft once', async () => {
  const missedFiles = jest
    .spyOn(pickers, 'missedFiles')
    .mockResolvedValue([photo('file:///cache/picked')]);
  const begin = () =>
    loadFromPhone(draftScope, { home: 'EG', phone: '' }).then(({ form }) => form.images);
  fileTexts.set('file:///cache/picked', '…');
  await writePublishDraft(draftScope, draft);
  // A picker that closes normally removes its mark, so the next start doesn't ask for missed
  // files.
  await pickForDraft(draftScope, async () => []);
  expect(await begin()).toEqual([]);

  // This picker never answers, as if the app had been killed, so the `finally` that removes the
  // mark never runs.
  void pickForDraft(draftScope, () => new Promise(() => {}));
  await Promise.resolve();
  const [draftPhoto] = await begin();
  expect(draftPhoto?.uri).toMatch(/photo-\d+-[a-z0-9]+\.jpg$/);
  // The first start removed the mark, so this time the photo can't come from missedFiles again.
  expect(await begin()).toEqual([draftPhoto]);
  expect(missedFiles).toHaveBeenCalledTimes(1);
});

describe('draftKeeper', () => {
  const titled = (title: string) => ({ ...draft, title });
  const savedTitle = async () => (await readPublishDraft(draftScope))?.title;
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test('saves only the last of several quick changes, and at once when the app is left', async () => {
    const report = jest.fn();
    const keeper = draftKeeper(draftScope, report);
    keeper.keep(titled('د'));
    await jest.advanceTimersByTimeAsync(500);
    // After 500 ms the pause of 600 ms isn't over, so this call restarts it and the first title is
    // never written.
    keeper.keep(titled('دراجة'));
    await jest.advanceTimersByTimeAsync(600);
    expect(report.mock.calls).toEqual([[null]]);
    expect(await savedTitle()).toBe('دراجة');
    keeper.keep(titled('دراجة طي'));
    keeper.flush();
    // No wait for the write is needed: the read goes through the same queue and runs after it.
    expect(await savedTitle()).toBe('دراجة طي');
  });

  test('deletes the draft of a published listing and saves nothing more', async () => {
    const keeper = draftKeeper(draftScope, jest.fn());
    keeper.keep(titled('أولى'));
    keeper.flush();
    keeper.keep(titled('ثانية'));
    // The first title may still be on its way to the file here. The deletion queues behind that
    // write, so the draft can't reappear, and the pending second title is dropped.
    keeper.finish();
    keeper.keep(titled('ثالثة'));
    keeper.flush();
    await jest.advanceTimersByTimeAsync(1000);
    expect(await savedTitle()).toBeUndefined();
  });

  test('neither overwrites nor deletes a draft that was continued in a second form', async () => {
    const [first, second] = [
      draftKeeper(draftScope, jest.fn()),
      draftKeeper(draftScope, jest.fn()),
    ];
    second.keep(titled('أحدث'));
    second.flush();
    expect(await savedTitle()).toBe('أحدث');
    // Both keepers began with the same count. The second one's save raised it by one and updated
    // only its own known count.
    expect([first.isOutdated(), second.isOutdated()]).toEqual([true, false]);
    first.keep(titled('أقدم'));
    first.flush();
    expect(await savedTitle()).toBe('أحدث');
    first.finish();
    expect(await savedTitle()).toBe('أحدث');

    // Created after the save, so it starts with the current count and becomes outdated only when
    // the second form publishes.
    const third = draftKeeper(draftScope, jest.fn());
    second.finish();
    expect(await savedTitle()).toBeUndefined();
    expect(third.isOutdated()).toBe(true);
  });
});
