module.exports = {
  preset: 'jest-expo/android',
  testMatch: ['<rootDir>/{src,server}/**/*.test.{ts,tsx}'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
  transformIgnorePatterns: [
    'node_modules/(?!((jest-)?react-native|@react-native(-community)?)|expo(nent)?|@expo(nent)?/.*|@expo-google-fonts/.*|react-navigation|@react-navigation/.*|lucide-react-native|@shopify/.*|zustand|eventsource-parser|hono)',
  ],
};
