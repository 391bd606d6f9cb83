import { useState } from 'react'
import { withPhotoAt } from '@/features/health-uploads/photoRouteParams'

type Given = { images?: string[]; index?: number }

const hold = (images: string[], index: number, round: number) => ({
  images,
  round,
  index: Math.max(0, Math.min(index, images.length - 1)),
})

const seed = (params: Given | undefined, round: number) => ({
  params,
  ...hold(params?.images ?? [], params?.index ?? 0, round),
})

/**
 * The present photos, and the one that is shown. A new `round` begins when the camera brings new photos, and when
 * photos are added or removed. The carousel then starts again at `index`.
 */
export function useHeldPhotos(params: Given | undefined) {
  const [held, setHeld] = useState(() => seed(params, 0))
  if (held.params !== params) {
    // The next screen may hand back the same photos.
    const isAsHeld = params?.images === held.images && params.index === undefined
    setHeld(isAsHeld ? { ...held, params } : seed(params, held.round + 1))
  }
  const { images, index, round } = held
  return {
    images,
    index,
    round,
    show: (index: number) => setHeld(held => ({ ...held, index })),
    /**
     * Finds the photo by its address. Its place isn't enough, since another photo may be in front when the copy is
     * ready.
     */
    replace: (photo: string, copy: string) =>
      setHeld(held => ({ ...held, images: withPhotoAt(held.images, held.images.indexOf(photo), copy) })),
    /** Afterwards, the photo before it is shown. */
    remove: (at: number) =>
      setHeld(({ params, images, index, round }) => ({
        params,
        ...hold(
          images.filter((_, each) => each !== at),
          index - 1,
          round + 1,
        ),
      })),
    /** Afterwards, the first of the new photos is shown. */
    add: (photos: string[]) =>
      setHeld(({ params, images, round }) => ({
        params,
        ...hold([...images, ...photos], images.length, round + 1),
      })),
  }
}
