import { NativeEventEmitter, TurboModuleRegistry, type TurboModule } from 'react-native'
import type { PaymentSdk } from './payments.types'

/** What we use of the payment company's native module. */
type HyperSdk = TurboModule & {
  createHyperServices(): void
  initiate(request: string): void
  process(request: string): void
  addListener(event: string): void
  removeListeners(count: number): void
}

const nativeSdk = () => TurboModuleRegistry.get<HyperSdk>('HyperSdkReact')

export const payments: PaymentSdk = {
  createHyperServices: () => nativeSdk()?.createHyperServices(),
  initiate: request => nativeSdk()?.initiate(request),
  process: request => nativeSdk()?.process(request),
  onEvent(listener) {
    const sdk = nativeSdk()
    if (!sdk) return () => undefined
    const subscription = new NativeEventEmitter(sdk).addListener('HyperEvent', (event: string) =>
      listener(event),
    )
    return () => subscription.remove()
  },
}
