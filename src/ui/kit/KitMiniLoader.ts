export {
  MiniLoader as KitMiniLoader,
  type MiniLoaderProps as KitMiniLoaderProps,
} from '@/ui/buttons/MiniLoader'
