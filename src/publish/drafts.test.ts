import { pickers } from '@/platform/pickers';
import { fileTexts } from '@/testing/device';
import { DRAFTS, draftFolder } from '@/upload/folders';

import { draftKeeper } from './draftKeeper';
import { keepDraftImage, pickForDraft, readPublishDraft, writePublishDraft } from './drafts';
import { draftOf, emptyForm } from './form/form';
import { startFromPhone } from './form/starts';

const scope = 'live-7-https%3A%2F%2Ftavrio.example';
const address = `${draftFolder(scope)}draft.json`;
const draft = { ...draftOf(emptyForm('EG')), title: 'دراجة', cat: 'sports' };
const photo = (uri: string) => ({ uri, name: 'a.jpg', size: 9, type: null });

beforeEach(() => fileTexts.clear());

test('readPublishDraft finds photos after the documents folder has moved, and leaves out missing ones', async () => {
  const inDrafts = `${DRAFTS}old/photo-1.jpg`;
  for (const uri of [inDrafts, 'file:///elsewhere/2.jpg']) fileTexts.set(uri, '…');
  const images = [
    inDrafts,
    'tavrio-publish-drafts/old/photo-1.jpg',
    'file:///before/the/update/tavrio-publish-drafts/old/photo-1.jpg',
    'file:///elsewhere/2.jpg',
    `${DRAFTS}old/gone.jpg`,
  ].map(photo);
  await writePublishDraft(scope, { ...draft, images });
  const savedDraft = await readPublishDraft(scope);
  expect(savedDraft?.title).toBe('دراجة');
  expect(savedDraft?.images.map(({ uri }) => uri)).toEqual([
    inDrafts,
    inDrafts,
    inDrafts,
    'file:///elsewhere/2.jpg',
  ]);
});

test.each(['{"title":"cut o', '{"images":[]}', '{"title":"a","images":{}}', '[]'])(
  'readPublishDraft returns null for %s',
  async (text) => {
    fileTexts.set(address, text);
    await expect(readPublishDraft(scope)).resolves.toBeNull();
  },
);

test('keepDraftImage moves a picked photo to the draft only once', async () => {
  fileTexts.set('file:///cache/picked', '…');
  const draftPhoto = await keepDraftImage(scope, photo('file:///cache/picked'));
  expect(draftPhoto.uri).toMatch(/photo-\d+-[a-z0-9]+\.jpg$/);
  expect(await keepDraftImage(scope, draftPhoto)).toBe(draftPhoto);
  expect([...fileTexts.keys()]).toEqual([draftPhoto.uri]);
});

test('if Android closes the app while the user picks photos, they are added to the draft once', async () => {
  const missed = jest.spyOn(pickers, 'missed').mockResolvedValue([photo('file:///cache/picked')]);
  const begin = () =>
    startFromPhone(scope, { home: 'EG', phone: '' }).then(({ form }) => form.images);
  fileTexts.set('file:///cache/picked', '…');
  await writePublishDraft(scope, draft);
  await pickForDraft(scope, async () => []);
  expect(await begin()).toEqual([]);

  void pickForDraft(scope, () => new Promise(() => {}));
  await Promise.resolve();
  const [arrived] = await begin();
  expect(arrived?.uri).toMatch(/photo-\d+-[a-z0-9]+\.jpg$/);
  expect(await begin()).toEqual([arrived]);
  expect(missed).toHaveBeenCalledTimes(1);
});

describe('draftKeeper', () => {
  const titled = (title: string) => ({ ...draft, title });
  const savedTitle = async () => (await readPublishDraft(scope))?.title;
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test('saves only the last of several quick changes, and at once when the app is left', async () => {
    const report = jest.fn();
    const keeper = draftKeeper(scope, report);
    keeper.keep(titled('د'));
    await jest.advanceTimersByTimeAsync(500);
    keeper.keep(titled('دراجة'));
    await jest.advanceTimersByTimeAsync(600);
    expect(report.mock.calls).toEqual([[null]]);
    expect(await savedTitle()).toBe('دراجة');
    keeper.keep(titled('دراجة طي'));
    keeper.flush();
    expect(await savedTitle()).toBe('دراجة طي');
  });

  test('deletes the draft of a published listing and saves nothing more', async () => {
    const keeper = draftKeeper(scope, jest.fn());
    keeper.keep(titled('أولى'));
    keeper.flush();
    keeper.keep(titled('ثانية'));
    keeper.finish();
    keeper.keep(titled('ثالثة'));
    keeper.flush();
    await jest.advanceTimersByTimeAsync(1000);
    expect(await savedTitle()).toBeUndefined();
  });

  test('neither overwrites nor deletes a draft that was continued in a second form', async () => {
    const [first, second] = [draftKeeper(scope, jest.fn()), draftKeeper(scope, jest.fn())];
    second.keep(titled('أحدث'));
    second.flush();
    expect(await savedTitle()).toBe('أحدث');
    expect([first.isOutdated(), second.isOutdated()]).toEqual([true, false]);
    first.keep(titled('أقدم'));
    first.flush();
    expect(await savedTitle()).toBe('أحدث');
    first.finish();
    expect(await savedTitle()).toBe('أحدث');

    const third = draftKeeper(scope, jest.fn());
    second.finish();
    expect(await savedTitle()).toBeUndefined();
    expect(third.isOutdated()).toBe(true);
  });
});
