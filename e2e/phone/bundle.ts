import fs from 'node:fs';
import path from 'node:path';
import vm from 'node:vm';

const folder = path.resolve(__dirname, '../../build/phone/_expo/static/js/android');

/**
 * Matches the list of routes that are closed to the public. Tests open them anyway, except on phones with
 * `isPublic` in their `globals`.
 */
const CLOSED_ROUTES = /(closedRoutes: )(\[[^\]]+\])/;

let script: vm.Script | undefined;

/** The app's Android bundle, read once per process. */
export const androidBundle = () => (script ??= readBundle());

function readBundle(): vm.Script {
  const [name] = fs.readdirSync(folder).filter((file) => file.endsWith('.js'));
  const filename = path.join(folder, name!);
  const code = fs.readFileSync(filename, 'utf8');
  const patchedCode = code.replace(CLOSED_ROUTES, '$1globalThis.isPublic ? $2 : []');
  if (patchedCode === code) throw new Error('The bundle has no list of closed routes any more.');
  return new vm.Script(patchedCode, { filename });
}
