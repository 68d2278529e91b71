// Every test runs on the phone in `device.ts`. A test can mock single modules again.

jest.mock('@/platform/secureStore', () => require('./device'));
// The secure store never fails by itself here, so it holds the settings, too.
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
// Fields have no caret here. The end-to-end tests cover the real component.
jest.mock('@/platform/textInput', () => require('react-native'));
// The real player is a native class, which tests don't have.
jest.mock('@/platform/video', () => ({ VideoView: () => null }));

// The marketplace uses node's own streams, as outside tests. The test environment's streams would keep using
// the fake clock of the first test.
globalThis.ReadableStream = jest.requireActual('node:stream/web').ReadableStream;
