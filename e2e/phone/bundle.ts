import fs from 'node:fs';
import path from 'node:path';
import vm from 'node:vm';

const folder = path.resolve(__dirname, '../../build/phone/_expo/static/js/android');

let script: vm.Script | undefined;

/** The app as it is packed for Android, read once for all the phones of a process. */
export function androidBundle(): vm.Script {
  if (script) return script;
  const [name] = fs.readdirSync(folder).filter((file) => file.endsWith('.js'));
  const filename = path.join(folder, name!);
  return (script = new vm.Script(fs.readFileSync(filename, 'utf8'), { filename }));
}
