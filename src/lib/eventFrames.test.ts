import { eventFrames } from './eventFrames';

const typing = 'event: typing\ndata: {"typing":true}\n\n';
const update = 'event: update\n\n';

test.each<[what: string, pieces: string[], heard: string[]]>([
  ['a frame cut anywhere', [...typing], ['typing {"typing":true}']],
  ['two frames in one piece', [typing + update], ['typing {"typing":true}', 'update undefined']],
  ['a frame that has not ended', [update, 'event: update\n'], ['update undefined']],
  ['comments and data without an event', [': hello\n\n', 'data: 1\n\n', '\n\n'], []],
])('%s', (_what, pieces, expected) => {
  const heard: string[] = [];
  const take = eventFrames((event, data) => heard.push(`${event} ${data}`));
  pieces.forEach(take);
  expect(heard).toEqual(expected);
});

test('a frame without an end does not fill the memory', () => {
  const take = eventFrames(() => {});
  expect(() => {
    for (let piece = 0; piece < 100; piece++) take('x'.repeat(1000));
  }).toThrow();
});
