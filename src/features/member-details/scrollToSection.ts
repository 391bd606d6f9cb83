import type { View } from 'react-native'
import type { MemberListRef } from '@/features/member-details/memberList'

const MARGIN = 16

/** Brings a part of the list's foot to its upper edge, or as near as the list goes. The cards above may be of any height. */
export function scrollToSection({ current: list }: MemberListRef, section: View | null): void {
  const scroller = list?.getNativeScrollRef() as Pick<View, 'measureInWindow'> | null | undefined
  scroller?.measureInWindow((_x, listTop) =>
    section?.measureInWindow((_x, top) =>
      list?.scrollToOffset({
        offset: list.getAbsoluteLastScrollOffset() + top - listTop - MARGIN,
        animated: true,
      }),
    ),
  )
}
