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
 * The photos as they are now, and which one shows. A new `round` begins when the camera comes back with new ones, and
 * when some are added or removed: the carousel then starts anew at `index`.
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
    /** By the photo and not by its place: the customer may have turned to another one while the copy was made. */
    replace: (photo: string, copy: string) =>
      setHeld(held => ({ ...held, images: withPhotoAt(held.images, held.images.indexOf(photo), copy) })),
    /** The one before it shows then. */
    remove: (at: number) =>
      setHeld(({ params, images, index, round }) => ({
        params,
        ...hold(
          images.filter((_, each) => each !== at),
          index - 1,
          round + 1,
        ),
      })),
    /** The first of them shows then. */
    add: (photos: string[]) =>
      setHeld(({ params, images, round }) => ({
        params,
        ...hold([...images, ...photos], images.length, round + 1),
      })),
  }
}
