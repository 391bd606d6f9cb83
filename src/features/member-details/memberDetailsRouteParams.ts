export type MemberDetailsParams = {
  /** The patient whose card is brought into view. */
  memberId?: string
  /** The coupon list has just applied a code. The customer still has to learn the outcome. */
  showCouponModel?: boolean
  // Not read, but given by the screens that lead back here.
  voucher?: string
  fromBackButton?: boolean
  from?: string
}

declare module '@/core/navigation/routes' {
  interface Routes {
    MemberDetails: MemberDetailsParams | undefined
  }
}
