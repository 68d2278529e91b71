import { Comms } from './accountApi';
import { Cl } from './listingApi';
import { Api } from './marketApi';
import { vtGet, vtPost } from './topics';

jest.mock('@/platform/files', () => ({
  files: {
    cache: '',
    formPart: async (uri: string, name: string, type: string) => `${uri} ${name} ${type}`,
  },
}));

const fetched = jest.fn();

beforeEach(() => {
  fetched.mockReset();
  global.fetch = fetched.mockImplementation(async () => ({
    ok: true,
    status: 200,
    headers: new Headers({ 'content-type': 'application/json' }),
    text: async () => '{}',
  }));
});

/** What went over the wire: method, path with query, and the body as the server reads it. */
function sent(): [method: string, path: string, body?: unknown] {
  const [address, { method, body }] = fetched.mock.lastCall;
  const path = address.replace(/^https?:\/\/[^/]+/, '');
  if (body === undefined) return [method, path];
  if (typeof body === 'string') return [method, path, JSON.parse(body)];
  return [method, path, Object.fromEntries(body.entries())];
}

type Row = [what: string, call: () => Promise<unknown>, wire: ReturnType<typeof sent>];

const M = '/api/m';
const home = { lat: 30.5, lng: 31.25, minutes: 20, mode: 'driving' } as const;

test.each<Row>([
  ['lists of the market', () => Api.home(), ['GET', `${M}/home?country=EG`]],
  [
    "a caller's own market, nothing empty",
    () => Api.listings({ country: 'SA', q: '', verified: false, featured: true }),
    ['GET', `${M}/listings?country=SA&featured=1`],
  ],
  [
    'a search kept with its market',
    () => Api.saveSearch('سيارات', { cat: 'cars' }, { push: true }),
    [
      'POST',
      `${M}/saved-searches`,
      { title: 'سيارات', query: { country: 'EG', cat: 'cars' }, push: true },
    ],
  ],
  [
    'a position without its private name',
    () => Api.listings({ lat: 30, lng: 31, label: 'البيت · شارع النصر', src: 'place' }),
    ['GET', `${M}/listings?country=EG&lat=30&lng=31`],
  ],
  [
    'sign-in without a second factor',
    () => Api.login('010', 'secret', ''),
    ['POST', `${M}/auth/login`, { phone: '010', password: 'secret' }],
  ],
  [
    'a price watch for any drop',
    () => Api.setPriceWatch(7, true),
    ['POST', `${M}/price-watch`, { listing: 7, on: true, target: null }],
  ],
  [
    'a reservation lifted',
    () => Api.reserveListing(7, false),
    ['PATCH', `${M}/my/listings/7`, { status: 'unreserved' }],
  ],
  [
    'a chat picture without a caption',
    () => Api.sendChatImage(5, 'file:///a', 'image/heic', ''),
    ['POST', `${M}/conversations/5/image`, { file: 'file:///a photo.heic image/heic' }],
  ],
  [
    'a voice note in whole milliseconds',
    () => Api.audio(5, 'file:///a', 1234.5),
    [
      'POST',
      `${M}/audio`,
      { audio: 'file:///a voice.m4a audio/mp4', conversation: '5', duration: '1235' },
    ],
  ],
  [
    'a video for support',
    () => Api.uploadSupport('file:///a', 'video/quicktime'),
    ['POST', `${M}/support-media`, { file: 'file:///a attachment.mp4 video/quicktime' }],
  ],
  [
    'a ticket about no decision',
    () => Api.ticket('s', 'b'),
    ['POST', `${M}/support`, { subject: 's', body: 'b', attachments: [] }],
  ],
  [
    'the action wins over a field of its name',
    () => Api.marketAction('draft-delete', { id: 3, action: 'other' }),
    ['POST', `${M}/market`, { id: 3, action: 'draft-delete' }],
  ],
  ['the whole history', () => Cl.clearRecent(), ['DELETE', `${M}/recently-viewed`]],
  ['one entry of it', () => Cl.clearRecent(7), ['DELETE', `${M}/recently-viewed?id=7`]],
  [
    'a bid without a ceiling',
    () => Cl.bid(7, 500),
    ['POST', `${M}/auctions/7`, { amount: 500, max: null }],
  ],
  [
    'a declined meeting',
    () => Cl.answerMeeting(5, 9, false),
    [
      'PATCH',
      `${M}/conversations/5/extras`,
      { message: 9, accept: false, alternative: false, cancel: false },
    ],
  ],
  [
    'homes within reach',
    () => Comms.commute(home),
    ['GET', `${M}/commute?lat=30.5&lng=31.25&minutes=20&mode=driving&cat=real-estate`],
  ],
  [
    "a landlord's applications for one listing",
    () => Comms.landlord(7),
    ['GET', `${M}/rental-applications?as=landlord&listing=7`],
  ],
  [
    'social sign-in without a second factor',
    () => Comms.socialExchange('s', 'k', 'c', ''),
    ['POST', `${M}/auth/social`, { action: 'exchange', state: 's', key: 'k', code: 'c' }],
  ],
  [
    'a topic view: false and 0 are answers, nothing is not',
    () => vtGet('autos', 'guide', { q: '', make: null, used: false, km: 0, name: 'أ ب' }),
    ['GET', `${M}/autos?view=guide&used=false&km=0&name=${encodeURIComponent('أ ب')}`],
  ],
  [
    'a topic action',
    () => vtPost('autos', 'garage.add', { action: 'x', vin: 'V' }),
    ['POST', `${M}/autos`, { vin: 'V', action: 'garage.add' }],
  ],
])('%s', async (_what, call, wire) => {
  await call();
  expect(sent()).toEqual(wire);
});
