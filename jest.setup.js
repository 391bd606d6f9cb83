require('./src/testing/nativeLibraries')
jest.mock('@/ui/sheets/live/LiveSheet')
// Signs are no words: what a test reads on a button is its label.
jest.mock('@/ui/pictures/letter', () => jest.requireActual('@/ui/pictures/letter.web'))
// No test reaches the network.
global.fetch = jest.fn(() => Promise.reject(new Error('no network in tests')))
// The settings of a build for the local company.
jest.mock('@/platform/start/givenSettings', () => {
  const { needed, optional } = require('./settings.json')
  return { givenSettings: { ...needed, ...optional } }
})
