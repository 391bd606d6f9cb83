/*
 * Offers one pressable banner in four sizes. Each export fixes a kind, which sets the ratio of
 * height to width, and a drawing to stand in for the picture; Brand does the rest. It takes the
 * picture, title and target from the section's data, and a press is reported before the target
 * opens.
 */
import { useRoute } from '@react-navigation/native'
import type { ComponentType } from 'react'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import { BannerPlaceholder, type BannerKind } from '@/features/home/sections/banners/BannerPlaceholder'
import { GeneralBanner } from '@/features/home/sections/banners/pictures/GeneralBanner'
import { LocationBanner } from '@/features/home/sections/banners/pictures/LocationBanner'
import { SupportBanner } from '@/features/home/sections/banners/pictures/SupportBanner'
import { describeTarget, handlePlaceHolderOnPress } from '@/features/home/sections/openTarget'
import type { SectionProps } from '@/features/product-sections/frame/sectionProps'

/**
 * The kind B-P-S is the flattest: a width of 300 gives a height of 105.
 */
export const BrandPrimaryS = (props: SectionProps) => (
  <Brand {...props} type="B-P-S" Fallback={LocationBanner} />
)
export const BrandPrimaryM = (props: SectionProps) => <Brand {...props} type="B-M" Fallback={SupportBanner} />
export const BrandPrimaryL = (props: SectionProps) => (
  <Brand {...props} type="B-P-L" Fallback={GeneralBanner} />
)
/**
 * At 1.3 points of height for each point of width, this banner is taller than wide.
 */
export const BrandPrimaryXL = (props: SectionProps) => (
  <Brand {...props} type="B-XXL" Fallback={GeneralBanner} />
)

/**
 * Fallback is a component and not an element, so Brand creates it itself.
 */
type BrandProps = SectionProps & { type: BannerKind; Fallback: ComponentType }

function Brand({ data: section, loading, userName, index, type, Fallback }: BrandProps) {
  const pageName = useRoute().name
  // Without data all three are undefined, and the fallback drawing takes the picture's place.
  const { title, assetUrl, navigation } = section.data ?? {}

  // Can't run while the section loads, because the placeholder then draws a shimmer that takes no
  // presses.
  function follow() {
    sendToAllServices(EventNames.sectionClicked, {
      pageName,
      sectionName: section.key,
      sectionTitle: title,
      index,
      assetUrl,
      isInfoCard: true,
    })
    handlePlaceHolderOnPress(navigation, userName)
  }

  return (
    <BannerPlaceholder
      type={type}
      loading={loading}
      url={assetUrl}
      fallbackImage={<Fallback />}
      accessibilityLabel={describeTarget(navigation)}
      onPress={follow}
    />
  )
}
