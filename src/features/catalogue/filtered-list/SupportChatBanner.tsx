/*
 * Shows a banner that offers a chat with support. A press is first reported to analytics, and then
 * a greeting with the customer's first name from the store is handed to the WhatsApp redirect.
 */
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import { RouteNames } from '@/core/navigation/routeNames'
import { settings } from '@/core/settings'
import { useAppSelector } from '@/core/store/state'
import { redirectToWhatsapp } from '@/core/supportChat'
import { BannerPlaceholder } from '@/features/home/sections/banners/BannerPlaceholder'
import { SupportBanner } from '@/features/home/sections/banners/pictures/SupportBanner'

/**
 * With `||` an empty setting also leads to the picture on the media host. The address is put
 * together once, when the module loads.
 */
const PICTURE =
  settings.SUPPORT_BANNER_URL || `${settings.MEDIA_HOST}/patient-app/banners/whatsapp-support.png`

type SupportChatBannerProps = { loading: boolean; sectionKey?: string; title?: string }

/** Ends the list with the offer of a chat. */
export function SupportChatBanner({ loading, sectionKey, title }: SupportChatBannerProps) {
  const firstName = useAppSelector(state => state.user.first_name)

  function openChat() {
    // Reported before the redirect, which may take the customer out of the app.
    sendToAllServices(EventNames.sectionClicked, {
      pageName: RouteNames.FILTER_PAGE,
      sectionName: sectionKey,
      sectionTitle: title,
      index: null,
      assetUrl: '',
      isInfoCard: true,
    })
    // The `??` keeps a missing name from being written out as "null" or "undefined".
    redirectToWhatsapp(`Hi, this is ${firstName ?? ''}`)
  }

  return (
    <BannerPlaceholder
      type="B-M"
      loading={loading}
      url={PICTURE}
      fallbackImage={<SupportBanner />}
      accessibilityLabel="Chat with support on WhatsApp"
      onPress={openChat}
    />
  )
}
