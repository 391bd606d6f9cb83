/*
 * Checks who is asked about Android's back button while a payment runs and after it. The native
 * module is replaced by a small object, presses and SDK events are emitted by hand, and `asked`
 * records the handlers in their order.
 */
import { BackHandler, DeviceEventEmitter, TurboModuleRegistry } from 'react-native'
import { backButton } from '@/platform/device/input/backButton'
import { payments } from './payments'

// Jest runs React Native as iOS by default, where there is no back button; the Android version
// listens to 'hardwareBackPress'.
jest.mock('react-native/Libraries/Utilities/BackHandler', () =>
  jest.requireActual('react-native/Libraries/Utilities/BackHandler.android'),
)

const pressBack = () => DeviceEventEmitter.emit('hardwareBackPress')
const tell = (event: string) => DeviceEventEmitter.emit('HyperEvent', event)

test('until its end a payment is asked first about Android’s back button, also before screens that open later', () => {
  const asked: string[] = []
  let isOnBankPage = true
  const sdk = {
    onBackPressed() {
      asked.push('payment')
      return isOnBankPage
    },
    process: jest.fn(),
    // `NativeEventEmitter` tells its native module about listeners through these two functions.
    addListener: () => undefined,
    removeListeners: () => undefined,
  }
  jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue(sdk as never)
  jest.spyOn(BackHandler, 'exitApp').mockReturnValue()
  const listen = (name: string) =>
    backButton.onPress(() => {
      asked.push(name)
      return true
    })
  const pressed = () => {
    // The one array is emptied and reused, so a result holds a single press and must be compared
    // before the next.
    asked.length = 0
    pressBack()
    return asked
  }

  listen('summary')
  payments.process('{}')
  const closeStatus = listen('status')
  expect(pressed()).toEqual(['payment'])
  isOnBankPage = false
  // The payment now answers false, so the press goes on to 'status', the newest screen. That uses
  // it up, and 'summary' isn't asked.
  expect(pressed()).toEqual(['payment', 'status'])

  // Neither an empty text nor another event ends the payment. 'process_result' does, even with an
  // error, and from then on the SDK isn't asked.
  tell('')
  tell('{"event":"hide_loader"}')
  expect(pressed()).toEqual(['payment', 'status'])
  tell('{"event":"process_result","error":true}')
  expect(pressed()).toEqual(['status'])
  closeStatus()
  expect(pressed()).toEqual(['summary'])
})
