import { CarouselScreenNew } from '@/features/auth/welcome/CarouselScreenNew'
import { LoginStage } from '@/features/auth/welcome/LoginStage'

/** The sign-in: each step has a screen of its own. */
export const LoginNew = () => (
  <LoginStage>
    <CarouselScreenNew />
  </LoginStage>
)
