/*
 * Checks which links, routes, phone numbers and coordinates are accepted, and the exact address
 * that is then opened. The platform's link and alert modules are replaced by mocks, so the tests
 * read the results from their recorded calls.
 */
import { openExternal, openMap, openPhone, safeHttpsUrl, safeRoute } from './links';

const mockOpen = jest.fn((_address: string) => Promise.resolve());
const mockAlert = jest.fn();
// Jest moves these calls above the imports, so the arrow functions look up the mocks only when
// called, after the constants exist.
jest.mock('@/platform/links', () => ({ links: { open: (address: string) => mockOpen(address) } }));
jest.mock('@/platform/alerts', () => ({ showAlert: (...args: unknown[]) => mockAlert(...args) }));

// Clears the recorded calls but keeps the implementation, so `mockOpen` still resolves.
beforeEach(() => jest.clearAllMocks());

test.each([
  [' https://EXAMPLE.com/a b ', 'https://example.com/a%20b'],
  ['https://example.com:443', 'https://example.com/'],
  ['http://example.com', null],
  ['https://bank.com@evil.com', null],
  ['javascript:alert(1)', null],
  ['example.com', null],
  [`https://example.com/${'a'.repeat(2048)}`, null],
  [undefined, null],
])('safeHttpsUrl of %p is %p', (link, safe) => expect(safeHttpsUrl(link)).toBe(safe));

test.each([
  ['/listing/5?trace=abc', '/listing/5?trace=abc'],
  [' / ', '/'],
  ['//evil.com', null],
  ['/\\evil.com', null],
  ['/a b', null],
  ['/a?next=https://evil.com', null],
  ['listing/5', null],
  [`/${'a'.repeat(512)}`, null],
  [{}, null],
])('safeRoute of %p is %p', (route, safe) => expect(safeRoute(route)).toBe(safe));

// The local mobile numbers gain the calling code in place of their first 0, while the last number
// stays as it is.
test.each([
  ['+20 100 123-4567', 'tel:+201001234567'],
  ['٠١٠٠ 123 4567', 'tel:+201001234567'],
  ['۰۱۰۰۱۲۳۴۵۶۷', 'tel:+201001234567'],
  ['02 2345 6789', 'tel:0223456789'],
])('openPhone dials %s', async (number, address) => {
  await openPhone(number);
  expect(mockOpen).toHaveBeenCalledWith(address);
});

// The first has five digits, one too few, and the second has a plus sign that isn't at the start.
test.each(['12345', '0100+1234567', '', null])('openPhone refuses %p', async (number) => {
  await expect(openPhone(number)).rejects.toThrow('رقم الهاتف غير صالح.');
  expect(mockOpen).not.toHaveBeenCalled();
});

test('openMap opens valid coordinates only', async () => {
  await openMap('30.05', 31.25);
  expect(mockOpen).toHaveBeenCalledWith('geo:30.05,31.25?q=30.05,31.25');
  for (const [lat, lng] of [
    [null, null],
    [91, 0],
    ['x', 0],
    [0, undefined],
  ]) {
    await expect(openMap(lat, lng)).rejects.toThrow('الموقع غير متاح لهذا الإعلان.');
  }
});

test('openExternal shows an alert with the reason if a link cannot be opened', async () => {
  openExternal('http://example.com');
  expect(mockOpen).not.toHaveBeenCalled();
  mockOpen.mockRejectedValueOnce(new Error('No Activity found'));
  openExternal('https://example.com');
  // `openExternal` returns before the rejection is handled, so this wait lets its alert appear
  // first.
  await new Promise(process.nextTick);
  expect(mockAlert.mock.calls.map(([, text]) => text)).toEqual([
    'هذا الرابط غير آمن أو غير صالح. نفتح روابط https فقط.',
    'لا يوجد تطبيق على جهازك يفتح هذا الرابط.',
  ]);
});
