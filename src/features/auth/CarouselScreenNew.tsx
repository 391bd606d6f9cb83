/*
 * Shows the welcome carousel and its newer panel inside the permissions sheet, with no sign-in
 * sheets over them.
 */
import { PermissionsBottomSheet } from '@/features/auth/PermissionsBottomSheet'
import { WelcomeCarousel } from '@/features/auth/WelcomeCarousel'
import { WelcomeComponentNew } from '@/features/auth/WelcomePanel'

export const CarouselScreenNew = () => (
  <PermissionsBottomSheet>
    <WelcomeCarousel />
    <WelcomeComponentNew />
  </PermissionsBottomSheet>
)
