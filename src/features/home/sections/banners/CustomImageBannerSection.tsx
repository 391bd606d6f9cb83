/*
 * Feeds a section's banners, made into slides with their own tap handling, to the shared carousel.
 * How the carousel moves and looks comes from the section's settings.
 */
import { useLinkedSlides } from '@/features/home/sections/banners/useLinkedSlides'
import { useIsInSight } from '@/features/home/sections/useIsInSight'
import { BannerCarousel } from '@/features/product-sections/carousel/BannerCarousel'
import type { SectionProps } from '@/features/product-sections/frame/sectionProps'

/** Campaigns to swipe through. They only move while in sight, to keep the scrolling smooth. */
export function CustomImageBannerSection(props: SectionProps) {
  const { data: section, loading, userName, index, rowsInSight } = props
  // The index is this section's row on the page, which is looked up among the rows in sight.
  const isInSight = useIsInSight(rowsInSight, index)
  // Autoplay needs both the section's setting and this sight check, so a section that doesn't ask
  // for it stays still even in sight.
  const slides = useLinkedSlides(section, section.data?.banners, userName)
  return (
    <BannerCarousel
      type="testimonials"
      SectionTitle={section.data?.title}
      testimonialsData={slides}
      testimonialHeight={section.imageHeight}
      loading={loading}
      autoplay={section.autoplay && isInSight}
      autoplayInterval={section.autoplayInterval}
      loop={section.loop}
      hidePagination={section.hidePagination}
      hideTitle={section.hideTitle}
      noBackGround={section.noBackGround}
    />
  )
}
