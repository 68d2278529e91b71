/*
 * Feeds the parser text cut at different places and compares the events it reports. Whatever
 * follows the last blank line is held back until a later piece completes it.
 */
import { eventFrames } from './eventFrames';

const typing = 'event: typing\ndata: {"typing":true}\n\n';
const update = 'event: update\n\n';

test.each<[what: string, pieces: string[], heard: string[]]>([
  ['a frame that comes letter by letter', [...typing], ['typing {"typing":true}']],
  ['two frames in one piece', [typing + update], ['typing {"typing":true}', 'update undefined']],
  ['no frame before its end', [update, 'event: update\n'], ['update undefined']],
  ['no event in comments and in data alone', [': hello\n\n', 'data: 1\n\n', '\n\n'], []],
])('eventFrames reads %s', (_what, pieces, expected) => {
  const events: string[] = [];
  // Missing data shows up as the word "undefined" in the recorded text.
  const take = eventFrames((event, data) => events.push(`${event} ${data}`));
  pieces.forEach(take);
  expect(events).toEqual(expected);
});

test('eventFrames throws at a frame that does not end, instead of filling the memory', () => {
  const take = eventFrames(() => {});
  expect(() => {
    // The pieces add up, as none has a blank line: the 66th brings the remainder to 66,000
    // characters, over the limit of 65,536.
    for (let piece = 0; piece < 100; piece++) take('x'.repeat(1000));
  }).toThrow();
});
