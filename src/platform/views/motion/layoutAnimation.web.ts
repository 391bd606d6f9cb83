import type { LayoutAnimationSwitch } from './layoutAnimation.types'

export const layoutAnimation: LayoutAnimationSwitch = { easeNextLayout: () => undefined }
