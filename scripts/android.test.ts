/*
 * Runs ownActivity on the MainActivity.kt from the installed Expo template, so an Expo update that
 * changes onCreate makes these tests fail.
 */
import { execFileSync } from 'node:child_process';

import { ownActivity } from './android';

const generated = execFileSync(
  'tar',
  ['-xzOf', require.resolve('expo/template.tgz'), '--wildcards', '*/MainActivity.kt'],
  { encoding: 'utf8' },
);

// [^}]* keeps setIntent inside the if block; the last line checks that a second run changes
// nothing.
test('a window that is built anew forgets what opened it, before anybody asks', () => {
  const activity = ownActivity(generated);
  expect(activity).toMatch(/savedInstanceState != null[^}]*setIntent[^]*super\.onCreate/);
  expect(ownActivity(activity)).toBe(activity);
});

test('a template without the place for it stops the build', () => {
  expect(() =>
    ownActivity(generated.replace('onCreate(savedInstanceState', 'onCreate(')),
  ).toThrow();
});
