import type { ExpoConfig } from 'expo/config';

const fonts = ['400Regular', '500Medium', '700Bold', '800ExtraBold'].map(
  (face) => `node_modules/@expo-google-fonts/tajawal/${face}/Tajawal_${face}.ttf`,
);
const sounds = ['message', 'notify'].map((name) => `./assets/sounds/tavrio_${name}.wav`);

const config: ExpoConfig = {
  name: 'تافريو',
  slug: 'tavrio',
  scheme: 'tavrio',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: './assets/icon.png',
  platforms: ['android', 'web'],
  android: {
    package: 'com.tavrio.app',
    versionCode: 1,
    // What the phone keeps belongs to the account that is signed in on it.
    allowBackup: false,
    // Asked for by the toolkit's template alone.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    adaptiveIcon: { foregroundImage: './assets/icon-front.png', backgroundColor: '#122C46' },
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    ['expo-router', { root: 'src/routes', sitemap: false }],
    [
      'expo-splash-screen',
      { backgroundColor: '#122C46', image: './assets/icon-front.png', imageWidth: 200 },
    ],
    ['expo-font', { fonts }],
    'expo-secure-store',
    ['expo-notifications', { icon: './assets/icon-notice.png', color: '#122C46', sounds }],
    ['expo-location', { isAndroidBackgroundLocationEnabled: false }],
    'expo-image-picker',
    ['expo-audio', { enableBackgroundPlayback: false }],
  ],
  experiments: { reactCompiler: true, typedRoutes: false },
};

export default config;
