// The libraries' own stand-ins for their native parts, for the unit tests and the walk alike.
require('react-native-gesture-handler/jestSetup')
jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'))
require('react-native-reanimated').setUpTests()
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
)
// Jest's stand-in for the phone looks like the shared development client, which has no push messages.
jest.mock('expo-notifications/build/warnOfExpoGoPushUsage', () => ({ warnOfExpoGoPushUsage() {} }))
// The encrypted store keeps its data in memory under Jest, once its native runtime's own check is out of the way.
jest.mock('react-native-nitro-modules', () => ({ NitroModules: {} }))
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)
