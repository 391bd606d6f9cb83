import { createContext, useContext } from 'react'
import type { DeeplinkRoute } from '@/analytics/deeplinks/screenOfLink'

type Deeplinking = {
  /** Opens the given link, or else the one that waits in the store, as soon as the customer may follow it. */
  navigateToDeepLink: (link?: DeeplinkRoute) => void
}

export const DeeplinkContext = createContext<Deeplinking>({ navigateToDeepLink: () => undefined })

export const useDeeplinking = () => useContext(DeeplinkContext)
