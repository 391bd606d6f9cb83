import type { View } from 'react-native'
import type { MemberListRef } from '@/features/member-details/memberList'

const MARGIN = 16

/** Scrolls a section of the list's footer to the top, or as near as possible. The cards above may have any height. */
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
