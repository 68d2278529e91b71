import { Api } from './marketApi';
import { vtGet, vtPost } from './topics';

jest.mock('@/platform/files', () => ({
  files: {
    cache: '',
    formPart: async (uri: string, name: string, type: string) => `${uri} ${name} ${type}`,
    formBody: (form: FormData) => form,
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

/** The last request: method, path with query, and the parsed body. */
function sent(): [method: string, path: string, body?: unknown] {
  const [address, { method, body }] = fetched.mock.lastCall;
  const path = address.replace(/^https?:\/\/[^/]+/, '');
  if (body === undefined) return [method, path];
  if (typeof body === 'string') return [method, path, JSON.parse(body)];
  return [method, path, Object.fromEntries(body.entries())];
}

type Row = [what: string, call: () => Promise<unknown>, wire: ReturnType<typeof sent>];

const M = '/api/m';

test.each<Row>([
  [
    "a caller's own market, nothing empty",
    () => Api.listings({ country: 'SA', q: '', verified: false, featured: true }),
    ['GET', `${M}/listings?country=SA&featured=1`],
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
    'the action wins over a field of its name',
    () => Api.marketAction('draft-delete', { id: 3, action: 'other' }),
    ['POST', `${M}/market`, { id: 3, action: 'draft-delete' }],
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
