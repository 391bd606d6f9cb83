import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs'
import { use } from 'react'
import { useHomePageConfig } from '@/core/config/useHomePageConfig'
import { useAppSelector } from '@/core/store/state'
import { useCoupon } from '@/features/cart/bar/useCoupon'
import { getIsCartEmpty } from '@/features/cart/cartSelectors'
import { useEdgeInset } from '@/ui/SafeArea'
import { areLinesLongEnough } from '@/ui/text/withOwnLines'

export type BottomChoice = {
  /** The screen picks items for this member. */
  memberId?: string
  /** The coupon strip stays when the cart bar comes. */
  withStripAboveBar?: boolean
}

/**
 * The badge of the round tab sticks out above the tab bar, and this room keeps it off the cart's button. A narrow screen
 * or large text makes the bars lower, but not the badge.
 */
const BADGE_ROOM = areLinesLongEnough ? 12 : 20

/** The bars at the lower edge of a browsing screen. */
export function useBottomOfScreen({ memberId, withStripAboveBar = false }: BottomChoice) {
  const hasCartBar = !useAppSelector(getIsCartEmpty) && !memberId
  const hasCoupon = useCoupon() !== undefined
  const wantsStrip = useHomePageConfig().homePageConfig.useHopeComponentWithoutCart === true
  // The route's `bottomTabHidden` can't tell this, since links also set it in tabs.
  const tabBarHeight = use(BottomTabBarHeightContext)
  const systemBarHeight = useEdgeInset('bottom')
  // The coupon's pill leaves almost enough room for the badge, unless its text takes two lines.
  const badgeRoom = hasCartBar && hasCoupon && areLinesLongEnough ? 2 : BADGE_ROOM
  return {
    hasCartBar,
    hasCoupon,
    hasStrip: hasCoupon && wantsStrip && (!hasCartBar || withStripAboveBar),
    /** This part of the edge is always covered: by the tab bar, or else by the system's bar. */
    floor: tabBarHeight === undefined ? systemBarHeight : tabBarHeight + badgeRoom,
  }
}
