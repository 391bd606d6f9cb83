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
// A back camera whose photos are numbered files. Its view is a plain one, and starts at once.
jest.mock('react-native-vision-camera', () => {
  let shots = 0
  const photos = { capturePhotoToFile: jest.fn(async () => ({ filePath: `/cache/shot-${++shots}.jpg` })) }
  return {
    Camera: jest.fn(props => {
      require('react').useEffect(() => void props.onStarted())
      return require('react').createElement(require('react-native').View, props)
    }),
    getDefaultCameraDevice: jest.fn(async () => ({ position: 'back' })),
    usePhotoOutput: () => photos,
  }
})
// An address book that may be read, with one entry. Android gives null for what an entry lacks.
jest.mock('expo-contacts', () => {
  const entry = { id: '1', givenName: 'Asha', middleName: null, familyName: 'Varma', thumbnail: null }
  return {
    ContactField: {},
    Contact: { getAllDetails: jest.fn(async () => [{ ...entry, phones: [{ number: '+91 98450 11223' }] }]) },
    getPermissionsAsync: jest.fn(async () => ({ granted: true })),
    requestPermissionsAsync: jest.fn(async () => ({ granted: true })),
  }
})
// A map that is a plain view and ready at once. A test moves it by calling its `onRegionChange…` properties.
jest.mock('react-native-maps', () => {
  const React = require('react')
  class NativeMap extends React.Component {
    animateToRegion() {}
    componentDidMount() {
      setTimeout(() => this.props.onMapReady())
    }
    render() {
      return React.createElement(require('react-native').View, { ...this.props, testID: 'native-map' })
    }
  }
  return { __esModule: true, default: NativeMap, PROVIDER_GOOGLE: 'google' }
})
// Long lists draw only the rows that they have measured room for: here a phone's window of rows 100 points high.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const box = (width, height) => () => ({ x: 0, y: 0, width, height })
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: box(360, 720),
    measureFirstChildLayout: box(360, 720),
    measureItemLayout: box(360, 100),
  }
})
