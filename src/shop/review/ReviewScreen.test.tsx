/*
 * Tests adding a video to a review, from the button press to the request that is sent. The picker,
 * the upload and the file info are mocked, while pickVideo and the form run for real, so the size
 * check and the disabled button are exercised together. Each test calls open first, which fills in
 * the text that publishing needs.
 */
import { screen } from '@testing-library/react-native';

import { loadStudio } from '@/core/documents';
import { pickers } from '@/platform/pickers';
import { press, showScreen, wait, write } from '@/testing/showScreen';
import { uploadFile } from '@/upload/uploadFile';

import { ReviewScreen } from './ReviewScreen';

jest.mock('@/platform/pickers', () => ({ pickers: { media: jest.fn() } }));
jest.mock('@/upload/uploadFile');
// The info function reads mockFile when it is called, so a test can assign a new value after the
// mock is set up. Jest lets a mock factory use an outside variable only if its name starts with
// "mock".
jest.mock('@/platform/files', () => ({
  files: { ...require('@/testing/device').files, info: async () => mockFile },
}));

let mockFile = { exists: true, size: 600_000, modified: 0 };
const video = { uri: 'file:///a.mp4', name: null, size: 0, type: null, duration: 30_000 };
const PATH = `/media/${'a'.repeat(36)}.mp4`;

/** Opens the review of a coffee that the buyer has received. */
async function open() {
  // The order id is not known yet. The first screen is shown without it, then the id is found in
  // the buyer's orders and passed to the second.
  const params = { order: '', product: 'espresso-50', title: 'قهوة' };
  await showScreen(<ReviewScreen />, { as: 'buyer' });
  const { orders } = await loadStudio();
  const order = orders.find(
    ({ status, lines }) => status === 'completed' && lines[0]?.product === params.product,
  );
  const app = await showScreen(<ReviewScreen />, {
    as: 'buyer',
    params: { ...params, order: order!.id },
  });
  write('تجربتك', 'طازجة ورائحتها قوية.');
  return app;
}

beforeEach(() => {
  // The size test replaces this object, so it is restored before each test.
  mockFile = { exists: true, size: 600_000, modified: 0 };
  jest.mocked(pickers.media).mockResolvedValue([video]);
});

test('a review can’t be published during a video upload, and then includes the video', async () => {
  const { sent } = await open();
  let finishUpload: (path: string) => void;
  jest.mocked(uploadFile).mockImplementation((_, { onProgress }) => {
    onProgress(0.44);
    // The promise stays pending until the test calls finishUpload, which keeps the form in its
    // uploading state for the checks.
    return new Promise((settle) => (finishUpload = settle));
  });
  await press('إضافة فيديو');
  screen.getByText('جارٍ رفع الفيديو 44%');
  expect(screen.getByLabelText('نشر التقييم')).toBeDisabled();
  finishUpload!(PATH);
  await wait();
  await press('جودة المنتج 4 من 5');
  await press('مضبوط');
  await press('نشر التقييم');
  // The seller rating was never pressed, so the 5 is the form's starting value.
  expect(sent('POST /api/m/studio')).toMatchObject([
    { action: 'review.create', productRating: 4, sellerRating: 5, fit: 'true', media: [PATH] },
  ]);
});

// The limit itself is allowed: 25,165,824 bytes are uploaded, and one byte more shows the error
// instead.
test.each([
  [24 * 1_048_576, 1],
  [24 * 1_048_576 + 1, 0],
])('a video of %i bytes is uploaded %i times', async (size, uploads) => {
  await open();
  jest.mocked(uploadFile).mockReset().mockResolvedValue(PATH);
  mockFile = { exists: true, size, modified: 0 };
  await press('إضافة فيديو');
  expect(uploadFile).toHaveBeenCalledTimes(uploads);
  expect(screen.queryAllByText('اختر فيديو MP4 حتى 24 ميجا و90 ثانية.')).toHaveLength(1 - uploads);
});
