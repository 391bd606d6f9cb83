/*
 * Puts the carousel, the newer panel and the permissions sheet side by side, without state or a
 * view around them.
 */
import { PermissionsBottomSheet } from '@/features/auth/consent/PermissionsBottomSheet'
import { WelcomeCarousel } from '@/features/auth/welcome/WelcomeCarousel'
import { WelcomeComponentNew } from '@/features/auth/welcome/WelcomePanel'

export const CarouselScreenNew = () => (
  <>
    <WelcomeCarousel />
    <WelcomeComponentNew />
    <PermissionsBottomSheet />
  </>
)
