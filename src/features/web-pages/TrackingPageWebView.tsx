import type { ScreenProps } from '@/core/navigation/routes'
import { settings } from '@/core/settings'
import { AuthorizedWebView } from '@/features/web-pages/AuthorizedWebView'
import { generateTrackingPageUrl } from '@/features/web-pages/pageAddresses'

/** Forms and short links lead to pages without a way back of their own. */
const WITHOUT_WAY_BACK = ['feedback', settings.LINK_SHORTENER_HOST].filter(Boolean)

/** The company's page on which customers follow an order after paying. The app's own tracker is `OrderTracker`. */
export const TrackingPageWebView = ({ route: { params } }: ScreenProps<'TrackingPageWebView'>) => (
  <AuthorizedWebView
    url={generateTrackingPageUrl(params)}
    page="tracking"
    webViewKey={`${params.id}-${params.token}`}
    backHeaderUrlPatterns={WITHOUT_WAY_BACK}
  />
)
