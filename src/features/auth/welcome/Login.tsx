import { CarouselScreen } from '@/features/auth/welcome/CarouselScreen'
import { LoginStage } from '@/features/auth/welcome/LoginStage'

/** The older sign-in: its steps open as sheets over this screen. */
export const Login = () => (
  <LoginStage>
    <CarouselScreen />
  </LoginStage>
)
