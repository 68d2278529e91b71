// Every test runs on a phone in memory. One that looks at a device capability itself mocks it anew.

jest.mock('@/platform/secureStore', () => require('./device'));
// Nothing here refuses: one store has it all.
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

// Each form that a test sends has to do something with what it asks for.
jest.mock('@/kit/forms/formModel', () => require('./forgottenFields').formModel);

jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
// The phone's own list goes on measuring for ever where nothing has a size.
jest.mock('@/kit/content/List', () => ({ List: require('react-native').FlatList }));
// Its fields have no caret: those of the end-to-end tests do.
jest.mock('@/platform/textInput', () => require('react-native'));
// Its player is a native class, which no test has.
jest.mock('@/platform/video', () => ({ VideoView: () => null }));

// The marketplace answers here with node's own streams, as it does when it runs by itself: the toolkit's
// stand-in keeps to the clock of the first test.
globalThis.ReadableStream = jest.requireActual('node:stream/web').ReadableStream;
