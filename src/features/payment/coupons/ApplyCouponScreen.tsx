import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const ApplyCouponScreen = () => <NotBuiltYet name="Apply coupon" />
