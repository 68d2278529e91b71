const preset = require('jest-expo/android/jest-preset.js');

process.env.EXPO_PUBLIC_TAVRIO_ORIGIN = 'https://tavrio.example';

module.exports = {
  preset: 'jest-expo/android',
  roots: ['<rootDir>/src', '<rootDir>/server'],
  // The first test of a file also loads its modules, which takes long if they aren't compiled yet.
  testTimeout: 180_000,
  testMatch: ['**/*.test.{ts,tsx}'],
  setupFiles: [...preset.setupFiles, '<rootDir>/src/testing/setup.ts'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    // The same replacement as in metro.config.js.
    '/createLucideIcon.mjs$': '<rootDir>/src/kit/look/lineIcon.tsx',
    // The router's native toolbars, which the app doesn't use, would look up a hundred native views.
    '^@expo/ui/jetpack-compose$': '<rootDir>/src/testing/nothing.ts',
    '^stacktrace-js$': '<rootDir>/src/testing/callers.ts',
  },
  // The line icons are .mjs files.
  transform: { ...preset.transform, '\\.mjs$': 'babel-jest' },
  transformIgnorePatterns: [
    'node_modules/(?!((jest-)?react-native|@react-native(-community)?)|expo(nent)?|@expo(nent)?/.*|@expo-google-fonts/.*|react-navigation|@react-navigation/.*|lucide-react-native|@shopify/.*|zustand|hono|standard-navigation)',
  ],
};
