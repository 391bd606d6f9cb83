import { NativeEventEmitter, TurboModuleRegistry, type TurboModule } from 'react-native'
import { backButton } from '@/platform/device/input/backButton'
import { endsPayment } from './endsPayment'
import type { PaymentSdk } from './payments.types'

/** The parts of the payment company's native module that we use. */
type HyperSdk = TurboModule & {
  createHyperServices(): void
  /** Whether `createHyperServices` hasn't been called yet, or found no activity. */
  isNull(): boolean
  initiate(request: string): void
  process(request: string): void
  /** Android only. */
  onBackPressed(): boolean
  addListener(event: string): void
  removeListeners(count: number): void
}

const nativeSdk = () => TurboModuleRegistry.get<HyperSdk>('HyperSdkReact')

function onEvent(listener: (event: string) => void) {
  const sdk = nativeSdk()
  if (!sdk) return () => undefined
  const subscription = new NativeEventEmitter(sdk).addListener('HyperEvent', (event: string) =>
    listener(event),
  )
  return () => subscription.remove()
}

export const payments: PaymentSdk = {
  isAvailable: () => nativeSdk()?.isNull() === false,
  createHyperServices: () => nativeSdk()?.createHyperServices(),
  initiate: request => nativeSdk()?.initiate(request),
  process(request) {
    const sdk = nativeSdk()
    if (!sdk) return
    // The SDK draws into our own activity, so Android tells only us of the back button.
    const giveBack = backButton.takeOver(() => sdk.onBackPressed())
    const stop = onEvent(event => {
      if (!endsPayment(event)) return
      giveBack()
      stop()
    })
    sdk.process(request)
  },
  onEvent,
}
