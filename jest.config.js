// A phone abroad: neither in India nor at UTC, so that no test passes by mixing them up.
process.env.TZ = 'Asia/Dubai'

const preset = require('jest-expo/jest-preset')

// These packages ship ES modules, which Node can't run untransformed.
const esModules = [
  'react-redux',
  '@reduxjs',
  'immer',
  'clevertap-react-native',
  'mixpanel-react-native',
  '@bugsnag',
]

const SCRIPTS = '\\.[jt]sx?$'
const [babel, babelOptions] = preset.transform[SCRIPTS]

module.exports = {
  preset: 'jest-expo',
  cacheDirectory: '<rootDir>/.cache/jest',
  // Tests run what customers get: components that went through the React Compiler.
  transform: {
    [SCRIPTS]: [babel, { ...babelOptions, caller: { ...babelOptions.caller, supportsReactCompiler: true } }],
  },
  setupFiles: ['./jest.setup.js'],
  // Jest lists every file below its roots, so caches, builds and packages stay outside them.
  roots: ['src', 'services', 'scripts', 'walk', 'modules'].map(folder => `<rootDir>/${folder}`),
  testMatch: ['**/*.test.ts?(x)'],
  // A test may be the first to need a library, which is then compiled within its time.
  testTimeout: 60_000,
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    // As in metro.config.js.
    '^react-freeze$': '<rootDir>/src/platform/views/Freeze.tsx',
  },
  transformIgnorePatterns: preset.transformIgnorePatterns.map(pattern =>
    pattern.replace('(?!', `(?!${esModules.join('|')}|`),
  ),
}
