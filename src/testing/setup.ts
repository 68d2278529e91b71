// Replaces the platform modules with the simulated phone in `device.ts`. A test can still mock single modules
// itself.

jest.mock('@/platform/secureStore', () => require('./device'));
// On phones, settings go to a file if the secure store fails. Tests don't need that fallback.
jest.mock('@/platform/settingsStore', () => ({
  settingsStore: require('@/platform/secureStore').secureStore,
}));
jest.mock('@/platform/files', () => require('./device'));
jest.mock('@/platform/appState', () => require('./device'));
jest.mock('@/platform/alerts', () => require('./device'));
jest.mock('@/platform/datePicker', () => require('./device'));
jest.mock('@/platform/location', () => require('./device'));
jest.mock('@/platform/reload', () => require('./device'));
jest.mock('@/platform/motion', () => require('./device'));
jest.mock('@/platform/backgroundTask', () => require('./device'));
jest.mock('@/platform/notifications', () => require('./device'));
jest.mock('@/platform/microphone', () => require('./device'));
jest.mock('@/platform/voicePlayer', () => require('./device'));

// Tests fail if a form asks for something that its `save` ignores.
jest.mock('@/kit/forms/formModel', () => require('./forgottenFields').formModel);

jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
// The real list would measure its rows for ever, since nothing has a size in tests.
jest.mock('@/kit/content/List', () => ({ List: require('react-native').FlatList }));
// The app's own text field moves the caret, which fields in tests don't have. The end-to-end tests cover it.
jest.mock('@/platform/textInput', () => require('react-native'));
// The real player is a native class, which tests don't have.
jest.mock('@/platform/video', () => ({ VideoView: () => null }));

// The test server (`server/marketplace`) streams chat events. It needs node's own streams: those of the test
// environment would keep using the fake clock of the first test.
globalThis.ReadableStream = jest.requireActual('node:stream/web').ReadableStream;
