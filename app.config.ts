import type { ExpoConfig } from 'expo/config';

const fonts = ['400Regular', '500Medium', '700Bold', '800ExtraBold'].map(
  (face) => `node_modules/@expo-google-fonts/tajawal/${face}/Tajawal_${face}.ttf`,
);
const sounds = ['message', 'notify'].map((name) => `./assets/sounds/tavrio_${name}.wav`);

/** Makes links to listings (`https://your-server/l/12`) open in the app. */
function listingLinks(origin = process.env.EXPO_PUBLIC_TAVRIO_ORIGIN) {
  if (!origin?.startsWith('https://')) return [];
  const { hostname: host, port } = new URL(origin);
  const data = [{ scheme: 'https', host, ...(port && { port }), pathPrefix: '/l/' }];
  return [{ action: 'VIEW', autoVerify: true, category: ['BROWSABLE', 'DEFAULT'], data }];
}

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
    // The data on the phone belongs to the signed-in account, so it must not get into a backup.
    allowBackup: false,
    // Without these, reminders may come an hour late. The first is for Android 12, the second for later ones.
    permissions: ['android.permission.SCHEDULE_EXACT_ALARM', 'android.permission.USE_EXACT_ALARM'],
    // Packages request these, but the app opens the system's own pickers for photos and files.
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.CAMERA',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.WRITE_EXTERNAL_STORAGE',
    ],
    intentFilters: listingLinks(),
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
    './androidProject',
  ],
  experiments: { reactCompiler: true, typedRoutes: false },
};

export default config;
