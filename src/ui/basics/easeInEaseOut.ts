import { layoutAnimation } from '@/platform/layoutAnimation'

/** Call it right before the state change that expands or collapses something. */
export const easeInEaseOut = () => layoutAnimation.easeNextLayout(400)
