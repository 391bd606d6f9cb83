/*
 * Decides what the root draws: nothing for a headless start, the gallery if both the setting and
 * the anchor ask for it, otherwise the app. Payments are started only along with the app, because
 * that effect lives in a component of its own.
 */
import { useEffect } from 'react'
import { App } from '@/app/App'
import { settings } from '@/core/settings'
import { random } from '@/platform/device/random'
import { payments } from '@/platform/outside/payments'
import type { StartProps } from '@/platform/start/appRegistry.types'
import { lazyComponent } from '@/ui/loading/lazyComponent'

const Gallery = lazyComponent(async () => (await import('@/ui/gallery/Gallery')).Gallery)

/** The root. If the system starts the app only to deliver a message, it draws nothing. */
export function Headless({ isHeadless, anchor }: StartProps) {
  if (isHeadless) return null
  const showsGallery = settings.SHOW_KIT === 'true' && anchor === '#kit'
  return showsGallery ? <Gallery /> : <AppWithPayments />
}

/**
 * An error that escapes from an effect would take down the whole tree, so it is caught here.
 */
function AppWithPayments() {
  useEffect(() => {
    try {
      startPayments()
    } catch {
      // Everything except payments works without it.
    }
  }, [])
  return <App />
}

/**
 * The services must be created before they are initiated. If the first call throws, the second is
 * not made.
 */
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
