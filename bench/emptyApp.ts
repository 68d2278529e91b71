/*
 * Writes a one-route Expo project into a given folder, from scratch at each call. Manifest, app
 * config and route are written from text; the Babel and Metro configs are copied from this
 * repository, and its installed packages are linked.
 */
import fs from 'node:fs';
import path from 'node:path';

const root = path.resolve(__dirname, '..');

/** The least app of the same toolkit: one route with one text. What ours costs is measured against it. */
export function makeEmptyApp(folder: string): void {
  fs.rmSync(folder, { recursive: true, force: true });
  fs.mkdirSync(path.join(folder, 'app'), { recursive: true });
  const files: Record<string, string> = {
    'package.json': JSON.stringify({ name: 'empty', version: '1.0.0', main: 'expo-router/entry' }),
    'app.json': JSON.stringify({
      expo: {
        name: 'empty',
        slug: 'empty',
        scheme: 'empty',
        platforms: ['android', 'web'],
        android: { package: 'com.empty.app' },
        web: { bundler: 'metro', output: 'single' },
        plugins: ['expo-router'],
      },
    }),
    'app/index.tsx': `import { Text } from 'react-native';
export default function Home() {
  return <Text>مرحبًا</Text>;
}
`,
  };
  for (const [name, text] of Object.entries(files)) fs.writeFileSync(path.join(folder, name), text);
  // In a linked config, `__dirname` would be this repository, since Node resolves links to their
  // real path.
  for (const name of ['babel.config.js', 'metro.config.js']) {
    fs.copyFileSync(path.join(root, name), path.join(folder, name));
  }
  fs.symlinkSync(path.join(root, 'node_modules'), path.join(folder, 'node_modules'), 'junction');
}
