/*
 * Lists the items booked for one patient, each with a separator, and hands the duplicates with
 * their total to `DuplicatesView`. Both parts share one waiting flag, which joins the screen's own
 * loading with a local flag that an item can set through `setEstimationLoading`.
 */
import { Fragment, useState } from 'react'
import { StyleSheet } from 'react-native'
import { useAppSelector } from '@/core/store/state'
import { selectCartItemsForPatient } from '@/features/cart/cartSelectors'
import { selectPatientDeDupInformation } from '@/features/cart/patients/patientSelectors'
import { TestCheckupCartItem } from '@/features/cart/sheet/TestCheckupCartItem'
import { Separator } from '@/features/member-details/patient-card/cardParts'
import { DuplicatesView } from '@/features/member-details/patient-card/DuplicatesView'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type MemberItemsProps = {
  memberId: string
  /** The title of the patient's card. */
  title: string
  isLoading: boolean
}

/** The items booked for one patient, and those left out because another item includes them. */
export function MemberItems({ memberId, title, isLoading }: MemberItemsProps) {
  const selectItems = selectCartItemsForPatient(memberId)
  // The filter stays outside the selector because it makes a new array each time. Inside, it would
  // look like a change after every store update and redraw the card.
  const items = useAppSelector(selectItems).filter(({ isDuplicate }) => !isDuplicate)
  const { duplicates, totalSum } = useAppSelector(state => selectPatientDeDupInformation(state, memberId))
  // true from a removal until the screen has started to price the cart again.
  const [isRepricing, setRepricing] = useState(false)
  // Setting state while rendering makes React render again at once. It can't loop, since the
  // condition is false as soon as the flag is down.
  if (isRepricing && isLoading) setRepricing(false)
  // Bridges the gap between a removal and the start of pricing: first only `isRepricing` is true,
  // then `isLoading` takes over, and the wait ends when that becomes false.
  const isWaiting = isLoading || isRepricing

  return (
    <>
      <Text style={styles.heading}>Tests / Checkups added</Text>
      {items.map(item => (
        <Fragment key={`${item.type}-${item.id}`}>
          <TestCheckupCartItem
            item={item}
            member={{ id: memberId, title }}
            isLoading={isWaiting}
            setEstimationLoading={setRepricing}
          />
          <Separator />
        </Fragment>
      ))}
      <DuplicatesView duplicates={duplicates} amountSaved={totalSum} isLoading={isWaiting} />
    </>
  )
}

const styles = StyleSheet.create({
  heading: { marginTop: V(18), fontFamily: Fonts.manropeBold, fontSize: H(12), color: Colors.grey80 },
})
