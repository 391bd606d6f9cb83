import { AnimationPlayer } from '@/platform/views/motion/animationPlayer'
import loadingDots from '@/ui/animations/loadingDots.json'
import orangeDots from '@/ui/animations/orangeDots.json'
import whiteDots from '@/ui/animations/whiteDots.json'
import type { DotsLook, LoadingDotsProps } from '@/ui/loading/LoadingDots.types'

const DOCUMENTS: Record<DotsLook, object> = { page: loadingDots, orange: orangeDots, white: whiteDots }

export function LoadingDots({ look = 'page', loop = true, ...others }: LoadingDotsProps) {
  return <AnimationPlayer document={DOCUMENTS[look]} loop={loop} {...others} />
}
