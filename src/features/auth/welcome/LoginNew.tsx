import { CarouselScreenNew } from '@/features/auth/welcome/CarouselScreenNew'
import { LoginStage } from '@/features/auth/welcome/LoginStage'

/** The way in: each step of signing in has a screen of its own. */
export const LoginNew = () => (
  <LoginStage>
    <CarouselScreenNew />
  </LoginStage>
)
