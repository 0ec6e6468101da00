// These ship as ES modules, so Jest has to compile them like the app's own code.
const compiled = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  'expo(nent)?',
  '@expo(nent)?/.*',
  '@react-navigation/.*',
  '@shopify/.*',
  '@sentry/react-native',
  '@noble/.*',
  'mobx',
  'mobx-react-lite',
];

module.exports = {
  preset: 'jest-expo',
  resolver: 'react-native-reanimated/jest/resolver',
  testMatch: ['<rootDir>/src/**/*.test.ts?(x)'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    // Tests talk to real servers, which the build for phones can do on phones only.
    '^axios$': 'axios/dist/node/axios.cjs',
  },
  // The first view of a file has to be compiled first, which a busy or small machine does slowly.
  testTimeout: 30_000,
  setupFiles: ['<rootDir>/jest.setup.js'],
  transformIgnorePatterns: [`node_modules/(?!(${compiled.join('|')}))`],
};
