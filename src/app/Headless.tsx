import { useEffect } from 'react'
import { App } from '@/app/App'
import { lazyComponent } from '@/app/lazyComponent'
import { settings } from '@/core/settings'
import type { StartProps } from '@/platform/appRegistry.types'
import { payments } from '@/platform/payments'
import { random } from '@/platform/random'

const Gallery = lazyComponent(async () => (await import('@/ui/gallery/Gallery')).Gallery)

/** The root. It draws nothing when the system starts the app only to hand it a message. */
export function Headless({ isHeadless }: StartProps) {
  if (isHeadless) return null
  const showsGallery = settings.SHOW_KIT === 'true' && globalThis.location?.hash === '#kit'
  return showsGallery ? <Gallery /> : <AppWithPayments />
}

function AppWithPayments() {
  useEffect(startPayments, [])
  return <App />
}

function startPayments() {
  payments.createHyperServices()
  payments.initiate(
    JSON.stringify({
      requestId: random.uuid(),
      service: 'in.juspay.hyperpay',
      payload: {
        action: 'initiate',
        merchantId: settings.PAYMENT_MERCHANT_ID,
        clientId: settings.PAYMENT_CLIENT_ID,
        environment: settings.PAYMENT_ENVIRONMENT,
      },
    }),
  )
}
