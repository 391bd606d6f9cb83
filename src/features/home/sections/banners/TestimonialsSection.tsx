/*
 * Shows a section's testimonials in the same carousel as the campaigns, but passes on no settings
 * for autoplay, looping or height.
 */
import { useLinkedSlides } from '@/features/home/sections/banners/useLinkedSlides'
import { BannerCarousel } from '@/features/product-sections/carousel/BannerCarousel'
import type { SectionProps } from '@/features/product-sections/frame/sectionProps'

/** Words of customers. */
export function TestimonialsSection({ data: section, loading, userName }: SectionProps) {
  // The section goes along with its pictures because a tap reports its key and title.
  const slides = useLinkedSlides(section, section.data?.testimonials, userName)
  return (
    <BannerCarousel
      type="testimonials"
      SectionTitle={section.data?.title}
      testimonialsData={slides}
      loading={loading}
      noBackGround={section.noBackGround}
    />
  )
}
