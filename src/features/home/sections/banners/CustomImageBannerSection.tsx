import { useLinkedSlides } from '@/features/home/sections/banners/useLinkedSlides'
import type { SectionProps } from '@/features/home/sections/sectionProps'
import { BannerCarousel } from '@/features/product-sections/carousel/BannerCarousel'

/** Campaigns to swipe through. */
export function CustomImageBannerSection({ data: section, loading, userName }: SectionProps) {
  const slides = useLinkedSlides(section, section.data?.banners, userName)
  return (
    <BannerCarousel
      type="testimonials"
      SectionTitle={section.data?.title}
      testimonialsData={slides}
      testimonialHeight={section.imageHeight}
      loading={loading}
      autoplay={section.autoplay}
      autoplayInterval={section.autoplayInterval}
      loop={section.loop}
      hidePagination={section.hidePagination}
      hideTitle={section.hideTitle}
      noBackGround={section.noBackGround}
    />
  )
}
