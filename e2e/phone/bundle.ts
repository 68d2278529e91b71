import fs from 'node:fs';
import path from 'node:path';
import vm from 'node:vm';

const folder = path.resolve(__dirname, '../../build/phone/_expo/static/js/android');

/**
 * Screens that are finished but not open to the public yet: the tests open them all the same, but for
 * those on a phone with `isPublic` among its globals.
 */
const CLOSED_ROUTES = /(closedRoutes: )(\[[^\]]+\])/;

let script: vm.Script | undefined;

/** The app as it is packed for Android, read once for all the phones of a process. */
export const androidBundle = () => (script ??= readBundle());

function readBundle(): vm.Script {
  const [name] = fs.readdirSync(folder).filter((file) => file.endsWith('.js'));
  const filename = path.join(folder, name!);
  const code = fs.readFileSync(filename, 'utf8');
  const opened = code.replace(CLOSED_ROUTES, '$1globalThis.isPublic ? $2 : []');
  if (opened === code) throw new Error('The bundle has no list of closed routes any more.');
  return new vm.Script(opened, { filename });
}
