/*
 * Checks what the API functions put on the wire: HTTP method, path with query, and body. Each row
 * of the table calls one function against a fake `fetch`, then `lastRequest` turns the recorded
 * call into a tuple that is compared with the expected one. The fake is renewed before each row,
 * so a row can't pass on an earlier row's request.
 */
import { Api } from './marketApi';
import { vtGet, vtPost } from './topics';

// A form part becomes one string of uri, name and type, so that a multipart body can be compared
// like plain data.
jest.mock('@/platform/files', () => ({
  files: {
    cache: '',
    formPart: async (uri: string, name: string, type: string) => `${uri} ${name} ${type}`,
    formBody: (form: FormData) => form,
  },
}));

const fetched = jest.fn();

beforeEach(() => {
  // `mockReset` drops the implementation along with the recorded calls, so it has to be set again.
  fetched.mockReset();
  global.fetch = fetched.mockImplementation(async () => ({
    ok: true,
    status: 200,
    headers: new Headers({ 'content-type': 'application/json' }),
    text: async () => '{}',
  }));
});

/** The last request: method, path with query, and the parsed body. */
function lastRequest(): [method: string, path: string, body?: unknown] {
  const [address, { method, body }] = fetched.mock.lastCall;
  const path = address.replace(/^https?:\/\/[^/]+/, '');
  // Without a body the tuple has two items. `toEqual` compares array lengths, so a third,
  // undefined item wouldn't match.
  if (body === undefined) return [method, path];
  if (typeof body === 'string') return [method, path, JSON.parse(body)];
  // Form values arrive as text, which is why the voice note expects '5' and '1235' for 5 and
  // 1234.5.
  return [method, path, Object.fromEntries(body.entries())];
}

type Row = [what: string, call: () => Promise<unknown>, wire: ReturnType<typeof lastRequest>];

const M = '/api/m';

test.each<Row>([
  [
    'a search in another market, without its empty filters',
    () => Api.listings({ country: 'SA', q: '', verified: false, featured: true }),
    ['GET', `${M}/listings?country=SA&featured=1`],
  ],
  [
    'a search around a place, without the place’s name',
    () => Api.listings({ lat: 30, lng: 31, label: 'البيت · شارع النصر', src: 'place' }),
    ['GET', `${M}/listings?country=EG&lat=30&lng=31`],
  ],
  [
    'a sign-in without a second factor',
    () => Api.login('010', 'secret', ''),
    ['POST', `${M}/auth/login`, { phone: '010', password: 'secret' }],
  ],
  [
    'a chat picture without a caption',
    () => Api.sendChatImage(5, 'file:///a', 'image/heic', ''),
    ['POST', `${M}/conversations/5/image`, { file: 'file:///a photo.heic image/heic' }],
  ],
  [
    'a voice note with its duration in whole milliseconds',
    () => Api.audio(5, 'file:///a', 1234.5),
    [
      'POST',
      `${M}/audio`,
      { audio: 'file:///a voice.m4a audio/mp4', conversation: '5', duration: '1235' },
    ],
  ],
  [
    'an action on the member’s store, whose fields can’t replace the action',
    () => Api.marketAction('draft-delete', { id: 3, action: 'other' }),
    ['POST', `${M}/market`, { id: 3, action: 'draft-delete' }],
  ],
  [
    'a view of a topic, with false and 0 but without empty values',
    () => vtGet('autos', 'guide', { q: '', make: null, used: false, km: 0, name: 'أ ب' }),
    ['GET', `${M}/autos?view=guide&used=false&km=0&name=${encodeURIComponent('أ ب')}`],
  ],
  [
    'an action on a topic, whose fields can’t replace the action',
    () => vtPost('autos', 'garage.add', { action: 'x', vin: 'V' }),
    ['POST', `${M}/autos`, { vin: 'V', action: 'garage.add' }],
  ],
])('the server gets the expected request for %s', async (_what, call, wire) => {
  await call();
  expect(lastRequest()).toEqual(wire);
});
