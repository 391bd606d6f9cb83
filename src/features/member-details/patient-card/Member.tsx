import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import { useAppDispatch } from '@/core/store/state'
import { toggleCartItemsToMember } from '@/features/cart/patients/patientOperations'
import { scrollToRow } from '@/features/member-details/memberList'
import { MemberClosedState } from '@/features/member-details/patient-card/MemberClosedState'
import {
  MemberOpenState,
  type MemberOpenStateProps,
} from '@/features/member-details/patient-card/MemberOpenState'
import { easeInEaseOut } from '@/ui/basics/easeInEaseOut'

export type MemberProps = Omit<MemberOpenStateProps, 'handleMemberOptingToCart'>

/** A patient's row: a form while they are in the order, one line otherwise. */
export function Member(props: MemberProps) {
  const { member, index, listRef } = props
  const dispatch = useAppDispatch()

  function handleMemberOptingToCart() {
    dispatch(toggleCartItemsToMember(member.id))
    easeInEaseOut()
  }

  function handleExpand() {
    handleMemberOptingToCart()
    // Wait until the card is open. Before that, the list may be too short to scroll the card to the top.
    requestAnimationFrame(() => scrollToRow(listRef, index))
    sendToAllServices(EventNames.memberCardExpanded, { memberNumber: index })
  }

  if (member.isOpen) return <MemberOpenState {...props} handleMemberOptingToCart={handleMemberOptingToCart} />
  return <MemberClosedState member={member} index={index} handleExpand={handleExpand} />
}
