import { MEDIA, type MediaName } from '../../src/core/config/media'
import { homeOf, TO_SEARCH } from './homeOf'

/** A home page with the sections that no built-in page shows. */
export function homeWithMoreSections(mediaHost: string) {
  const picture = (name: MediaName) => mediaHost + MEDIA[name]
  const testimonials = (['testimonial1', 'testimonial2', 'testimonial3', 'testimonial4'] as const).map(
    name => ({
      image: picture(name),
      navigation: TO_SEARCH,
    }),
  )
  return homeOf(mediaHost, [
    // Home leaves out a section whose data is empty.
    { key: 'AppUpdateSection', data: { title: 'Update' } },
    {
      key: 'BrandPrimaryL',
      data: {
        title: 'Compare',
        assetUrl: picture('brandCompareCheckups'),
        navigation: { route: 'CheckupComparison' },
      },
    },
    {
      key: 'BrandPrimaryM',
      data: { title: 'Support', navigation: { route: 'WhatsApp' } },
    },
    { key: 'ProductSection', data: { title: 'Full Body Checkups', tag: 101 } },
    { key: 'TestimonialsSection', noBackGround: true, data: { title: 'Feedback', testimonials } },
  ])
}
