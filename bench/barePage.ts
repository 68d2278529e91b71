import fs from 'node:fs';
import path from 'node:path';

const root = path.resolve(__dirname, '..');

const METRO_CONFIG = `const { getDefaultConfig } = require('expo/metro-config');
const { quickStart } = require('./scripts/shared/quickStart.cjs');
module.exports = quickStart(getDefaultConfig(__dirname));
`;

/**
 * Writes a minimal Expo app into the folder, as a baseline for the speed of the app's home page. Its page has
 * as many plain views as `?views=` asks for. The last two have the test id of listings, so that
 * `timeToFirstCards` can wait for them.
 */
export function makeBarePage(folder: string): void {
  fs.rmSync(folder, { recursive: true, force: true });
  fs.mkdirSync(path.join(folder, 'routes'), { recursive: true });
  const files: Record<string, string> = {
    'package.json': JSON.stringify({ name: 'bare', version: '1.0.0', main: 'expo-router/entry' }),
    'app.json': JSON.stringify({
      expo: {
        name: 'bare',
        slug: 'bare',
        scheme: 'bare',
        platforms: ['web'],
        web: { bundler: 'metro', output: 'single' },
        plugins: [['expo-router', { root: 'routes' }]],
      },
    }),
    'metro.config.js': METRO_CONFIG,
    'routes/index.tsx': `import { View } from 'react-native';
const count = Number(new URLSearchParams(location.search).get('views'));
const row = { flexDirection: 'row', flexWrap: 'wrap' } as const;
const plain = { width: 12, height: 12, margin: 1, backgroundColor: 'teal' };
export default function Bare() {
  return (
    <View style={row}>
      {Array.from({ length: count }, (_, i) => (
        <View key={i} style={plain} testID={i < count - 2 ? undefined : 'listing'} />
      ))}
    </View>
  );
}
`,
  };
  for (const [name, text] of Object.entries(files)) fs.writeFileSync(path.join(folder, name), text);
  for (const name of ['node_modules', 'scripts', 'babel.config.js']) {
    fs.symlinkSync(path.join(root, name), path.join(folder, name), 'junction');
  }
}
