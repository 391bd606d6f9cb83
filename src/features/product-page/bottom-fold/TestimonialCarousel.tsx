/*
 * Turns the document's banners into the slides of a carousel without a title.
 */
import type { BannersData } from '@/features/product-page/bottom-fold/asBottomFoldSection'
import { BannerCarousel } from '@/features/product-sections/carousel/BannerCarousel'
import { V } from '@/ui/scale'

export function TestimonialCarousel({ data, enabled }: { data?: BannersData; enabled?: boolean }) {
  // A missing `enabled` counts as switched off, and an empty list draws nothing, not even the
  // margin.
  if (!enabled || !data?.banners?.length) return null
  return (
    <BannerCarousel
      type="testimonials"
      hideTitle
      testimonialsData={data.banners.map(({ image }) => ({ image: image?.src }))}
      testimonialHeight={100}
      extraStylesParentContainer={{ marginTop: V(24) }}
    />
  )
}
