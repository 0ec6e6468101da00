require('reflect-metadata');
require('@shopify/flash-list/jestSetup');

// A toast goes on for two seconds after the last test of a file: nobody has to wait for it.
const startTimer = global.setTimeout;
global.setTimeout = (...given) => startTimer(...given).unref();
// Nor for the next frame; the preset's own asks for Jest, which has gone by then.
global.requestAnimationFrame = draw => setTimeout(() => draw(Date.now()), 0);

// Without a phone no view stands anywhere.
require('react-native').View.prototype.getBoundingClientRect = () => ({ top: 0, bottom: 0 });

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock('expo-secure-store', () => {
  const values = new Map();
  return {
    AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 1,
    getItemAsync: async key => values.get(key) ?? null,
    setItemAsync: async (key, value) => void values.set(key, value),
    deleteItemAsync: async key => void values.delete(key),
  };
});

jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'));

// A swipe needs the phone's own side; the card is all that tests look at.
jest.mock('react-native-gesture-handler/ReanimatedSwipeable', () => ({
  __esModule: true,
  default: ({ children }) => children,
}));
