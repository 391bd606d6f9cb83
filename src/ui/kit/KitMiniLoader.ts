export { MiniLoader as KitMiniLoader } from '@/ui/buttons/MiniLoader'
