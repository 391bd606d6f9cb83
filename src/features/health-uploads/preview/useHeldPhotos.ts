import { useState } from 'react'
import { withPhotoAt, type PreviewParams } from '@/features/health-uploads/photoRoutes'

function seed(params: PreviewParams | undefined, round: number) {
  const { images = [], index = 0 } = params ?? {}
  return { params, round, images, index: Math.max(0, Math.min(index, images.length - 1)) }
}

/** The photos as edited so far, and which one shows. When the camera comes back with new ones, a new `round` begins. */
export function useHeldPhotos(params: PreviewParams | undefined) {
  const [held, setHeld] = useState(() => seed(params, 0))
  if (held.params !== params) setHeld(seed(params, held.round + 1))
  const { images, index, round } = held
  return {
    images,
    index,
    round,
    show: (index: number) => setHeld(held => ({ ...held, index })),
    /** By the photo and not by its place: the customer may have turned to another one while the copy was made. */
    replace: (photo: string, copy: string) =>
      setHeld(held => ({ ...held, images: withPhotoAt(held.images, held.images.indexOf(photo), copy) })),
  }
}
