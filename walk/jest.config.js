const path = require('node:path')
const unit = require('../jest.config')

const SCRIPTS = '\\.[jt]sx?$'
const [babel, babelOptions] = unit.transform[SCRIPTS]
const rootDir = path.dirname(require.resolve('../package.json'))

function phone(platform) {
  const { watchPlugins, ...preset } = require(`jest-expo/${platform}/jest-preset`)
  return {
    ...preset,
    rootDir,
    roots: ['<rootDir>/walk'],
    testMatch: ['<rootDir>/walk/*.walk.ts?(x)'],
    cacheDirectory: unit.cacheDirectory,
    testEnvironment: '<rootDir>/walk/phone/environment.js',
    setupFiles: [...preset.setupFiles, '<rootDir>/walk/phone/setup.js'],
    setupFilesAfterEnv: ['<rootDir>/walk/phone/watch.ts'],
    transform: {
      ...preset.transform,
      [SCRIPTS]: [babel, { ...babelOptions, caller: { ...babelOptions.caller, platform } }],
    },
    transformIgnorePatterns: unit.transformIgnorePatterns.map(pattern =>
      pattern.replace('(?!', '(?!@gorhom|'),
    ),
    moduleNameMapper: {
      ...unit.moduleNameMapper,
      // Uses the sources of the sheets' library, as Metro does. In its built files a worklet captures all of React
      // Native.
      '^@gorhom/bottom-sheet$': '@gorhom/bottom-sheet/src/index.ts',
    },
  }
}

module.exports = {
  rootDir,
  projects: [phone('android'), phone('ios')],
  // A step may be the first to need a hundred files, which have to be compiled then.
  testTimeout: 300_000,
}
