import { CarouselScreen } from '@/features/auth/CarouselScreen'
import { LoginStage } from '@/features/auth/LoginStage'

/** The older way in: the steps of signing in open as sheets over this screen. */
export const Login = () => (
  <LoginStage>
    <CarouselScreen />
  </LoginStage>
)
