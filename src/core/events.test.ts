/*
 * Checks which trace and campaign values are accepted and how `trackProduct` keeps a trace per
 * target, reading its events from a mocked `api` that fails each time.
 */
import { api } from './api';
import { newTrace, safeCampaign, safeTrace, trackProduct } from './events';

jest.mock('./api', () => ({ api: jest.fn(async () => Promise.reject(new Error('offline'))) }));

const lastEvent = () =>
  JSON.parse(JSON.stringify(jest.mocked(api).mock.lastCall?.[1]?.body)).events[0];

test('safeTrace and safeCampaign accept only well-formed values', () => {
  const trace = newTrace();
  expect(safeTrace(trace)).toBe(trace);
  // Without the `m` flag, `$` doesn't match before a final newline. The array is refused although
  // its text would be a valid trace.
  for (const bad of [`${trace}\n`, `x${trace}`, 't123_a_b', ['t1234567890_a_b'], undefined]) {
    expect(safeTrace(bad)).toBeUndefined();
  }
  expect(safeCampaign('Summer-26')).toBe('Summer-26');
  for (const bad of ['a b', 'a_b', '', 'x'.repeat(65), 5])
    expect(safeCampaign(bad)).toBeUndefined();
});

test('trackProduct reuses the trace of a target, for the last 300 targets', () => {
  const trace = trackProduct('listing:1', 'search', 'bad campaign', newTrace());
  expect(lastEvent()).toEqual({
    id: expect.any(String),
    trace,
    target: 'listing:1',
    kind: 'search',
  });
  expect(trackProduct('listing:1', 'contact', undefined, 'broken')).toBe(trace);

  for (let id = 2; id <= 300; id++) trackProduct(`listing:${id}`, 'view');
  expect(trackProduct('listing:1', 'view')).toBe(trace);
  // The 301st target pushes out listing:1, which is still the oldest: setting a known key again
  // doesn't move it within a Map.
  trackProduct('listing:301', 'view');
  expect(trackProduct('listing:1', 'view')).not.toBe(trace);
});
