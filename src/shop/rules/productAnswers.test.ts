/*
 * Checks three helpers behind a product's page: reading the files and fit of a review, measuring
 * furniture against a room, and listing compatible devices. The refusals and the room cases are
 * tables, so a new rule usually needs just another row.
 */
import { compatList, deviceKey } from './compat';
import { fitCheck } from './fit';
import { reviewExtras } from './reviewExtras';

/**
 * The name has 36 characters when the last part is a single one, as with indexes 0 to 9 in
 * mediaUris.
 */
const uri = (last: string, ending = 'jpg') => `/media/${'a'.repeat(35)}${last}.${ending}`;
const mediaUris = (count: number, ending?: string) =>
  Array.from({ length: count }, (_, index) => uri(String(index), ending));

test('reviewExtras reads each file once, and how the size fits', () => {
  const media = [uri('1'), uri('1'), uri('2', 'mp4')];
  expect(reviewExtras({ media, fit: 'small' })).toEqual({
    media: [
      { uri: uri('1'), kind: 'image' },
      { uri: uri('2', 'mp4'), kind: 'video' },
    ],
    fit: 'small',
  });
  expect(reviewExtras({ media: [], fit: '' })).toEqual({});
  expect(reviewExtras({ media: mediaUris(6) }).media).toHaveLength(6);
});

// Seven copies of one file are refused although they would count as one after duplicates are
// removed, so the limit applies to the list as sent.
test.each([
  [{ media: uri('1') }, 'حتى 6 صور أو فيديوهات للتقييم.'],
  [{ media: Array.from({ length: 7 }, () => uri('1')) }, 'حتى 6 صور أو فيديوهات للتقييم.'],
  [{ media: mediaUris(3, 'mp4') }, 'حتى فيديوهين في التقييم الواحد.'],
  [{ media: [uri('1', 'png')] }, 'أحد ملفات التقييم غير صالح.'],
  [{ media: [uri('A')] }, 'أحد ملفات التقييم غير صالح.'],
  [{ media: [null] }, 'أحد ملفات التقييم غير صالح.'],
  [{ fit: 'Small' }, 'اختر ملاءمة المقاس.'],
])('reviewExtras refuses %j', (body, sentence) => {
  // An Error object makes Jest compare the whole message; a plain string would also accept a
  // longer one.
  expect(() => reviewExtras(body)).toThrow(new Error(sentence));
});

const room = { width: 300, length: 400, height: 270, doorWidth: 80, doorHeight: 200 };

// In the first case the two shortest sides, 60 and 100, pass a door of 80 by 200. The margin is
// the smallest of 300 - 100, 400 - 60 and 270 - 210, which is 60. The item 350 long fits once
// turned, leaving 400 - 350 = 50.
test.each([
  [
    'too tall for the door unless tilted',
    { w: 100, d: 60, h: 210 },
    {},
    { door: true, space: true, margin: 60 },
  ],
  [
    'too big for the door',
    { w: 100, d: 90, h: 210 },
    {},
    { door: false, space: true, fits: false },
  ],
  ['too high', { w: 60, d: 60, h: 280 }, {}, { door: true, space: false, margin: -10 }],
  ['too long for the shorter wall', { w: 350, d: 60, h: 70 }, {}, { space: true, margin: 50 }],
  [
    'too long for the wall called the length',
    { w: 350, d: 60, h: 70 },
    { width: 400, length: 300 },
    { space: true, margin: 50 },
  ],
])('fitCheck of furniture that is %s: %j in a room with %j gives %j', (_, item, fields, fit) => {
  // Matches a part of the result, so a row names just the fields it is about.
  expect(fitCheck(item, { ...room, ...fields })).toMatchObject(fit);
});

// 'brand/one' comes from both sources but appears once, and the blank after the last comma adds no
// device.
test('compatList joins the seller’s devices with those of the model', () => {
  const specs = { compatibleModels: 'Brand/One, Brand/TWO ,' };
  const devices = compatList({ compat: ['brand/one'] }, specs);
  expect(devices).toEqual(['brand/one', 'brand/two']);
  expect(devices).toContain(deviceKey(' Brand', 'Two '));
  expect(compatList(undefined, {})).toEqual([]);
});
