/*
 * Brings one patient's row into view once the caller says that the screen is ready. The selector
 * turns the route's member, or else the first one in the order, into a row index, and the effect
 * scrolls there in the next animation frame.
 */
import { useEffect, useRef } from 'react'
import type { ScreenProps } from '@/core/navigation/routes'
import { useAppSelector } from '@/core/store/state'
import { selectAllPatients } from '@/features/cart/patients/patientSelectors'
import { scrollToRow, type MemberListRef } from '@/features/member-details/memberList'
import { H } from '@/ui/scale'

const ROOM_FOR_TITLE = H(100)

/** Scrolls to the patient that the route names. If it names nobody, scrolls once to the first patient in the order. */
export function useScrollToMember(
  { route, navigation }: ScreenProps<'MemberDetails'>,
  listRef: MemberListRef,
  isReady: boolean,
): void {
  const memberId = route.params?.memberId
  const index = useAppSelector(state =>
    selectAllPatients(state).findIndex(({ id, isMemberAddedToCart }) =>
      memberId ? id === String(memberId) : isMemberAddedToCart,
    ),
  )
  const hasScrolled = useRef(false)

  useEffect(() => {
    if (!isReady || (!memberId && (hasScrolled.current || index < 0))) return
    const frame = requestAnimationFrame(() => {
      // Set for a named patient, too. Clearing the parameter below runs the effect again without a
      // memberId, and this flag then stops it from jumping on to the first patient in the order.
      hasScrolled.current = true
      scrollToRow(listRef, index, index === 0 ? ROOM_FOR_TITLE : 0)
      if (memberId) navigation.setParams({ memberId: undefined })
    })
    return () => cancelAnimationFrame(frame)
  }, [isReady, memberId, index, listRef, navigation])
}
