import { lazy, Suspense } from 'react'
import { settings } from '@/core/settings'

const Gallery = lazy(async () => ({ default: (await import('@/ui/gallery/Gallery')).Gallery }))

export function Headless() {
  const showsGallery = settings.SHOW_KIT === 'true' && window.location?.hash === '#kit'
  return <Suspense fallback={null}>{showsGallery && <Gallery />}</Suspense>
}
