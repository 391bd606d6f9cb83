import { layoutAnimation } from '@/platform/views/motion/layoutAnimation'

/** Call it right before the state change that expands or collapses something. */
export const easeInEaseOut = () => layoutAnimation.easeNextLayout(400)
