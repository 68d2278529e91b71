import type { ExpoConfig } from 'expo/config';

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
    adaptiveIcon: { foregroundImage: './assets/icon-front.png', backgroundColor: '#122C46' },
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [['expo-router', { root: 'src/routes' }], 'expo-secure-store'],
  experiments: { reactCompiler: true, typedRoutes: false },
};

export default config;
