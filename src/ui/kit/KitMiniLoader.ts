/** The same as `MiniLoader`, which new code takes. */
export { MiniLoader as KitMiniLoader } from '@/ui/buttons/MiniLoader'
