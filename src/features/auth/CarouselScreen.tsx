import { AccountDelay } from '@/features/auth/AccountDelay'
import { FullnameBottomSheet } from '@/features/auth/FullnameBottomSheet'
import { PermissionsBottomSheet } from '@/features/auth/PermissionsBottomSheet'
import { SignupBottomSheet } from '@/features/auth/SignupBottomSheet'
import { WelcomeCarousel } from '@/features/auth/WelcomeCarousel'
import { WelcomeBottomSheet } from '@/features/auth/WelcomePanel'

/** Later ones lie over earlier ones. */
export const CarouselScreen = () => (
  <>
    <WelcomeCarousel />
    <WelcomeBottomSheet />
    <FullnameBottomSheet />
    <SignupBottomSheet />
    <AccountDelay />
    <PermissionsBottomSheet />
  </>
)
