import { Sign } from '@/ui/pictures/Sign'

/** A ticket with a per cent sign: grey while it can't be used. */
export const CouponSign = ({ size, isLocked }: { size: number; isLocked?: boolean }) => (
  <Sign
    name="coupon"
    size={size}
    color={isLocked ? '#8a8a8a' : '#244c44'}
    under={{ coupon: isLocked ? '#ebebeb' : '#ffac3b' }}
  />
)
