/*
 * Pairs each picture with a label, a fallback drawing and a tap handler, in the form that the
 * banner carousel takes. The page, the section and the user's name are bound into the handler, so
 * the carousel needs to know nothing of them.
 */
import { useRoute } from '@react-navigation/native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { LinkedImage, SectionConfig } from '@/core/config/documents/pages/sectionConfig'
import { GeneralBanner } from '@/features/home/sections/banners/pictures/GeneralBanner'
import { describeTarget, handlePlaceHolderOnPress } from '@/features/home/sections/openTarget'
import type { TestimonialSlide } from '@/features/product-sections/carousel/BannerCarousel'

/** A section's pictures as slides that report a tap and then follow their target. */
export function useLinkedSlides(
  section: SectionConfig,
  pictures: LinkedImage[] | undefined,
  userName: string,
): TestimonialSlide[] {
  const pageName = useRoute().name
  // No pictures give an empty list. The index is the picture's place in this list, from 0, and not
  // the section's row on the page.
  return (pictures ?? []).map(({ image, navigation }, index) => ({
    image,
    label: describeTarget(navigation),
    fallbackImage: <GeneralBanner />,
    onBannerClick() {
      sendToAllServices(EventNames.carouselImageClicked, {
        pageName,
        sectionName: section.key,
        sectionTitle: section.data?.title,
        index,
        assetUrl: image,
      })
      // Comes after the report, so the tap is counted even if opening the target fails.
      handlePlaceHolderOnPress(navigation, userName)
    },
  }))
}
