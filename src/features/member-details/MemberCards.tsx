import { FlashList } from '@shopify/flash-list'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAppSelector } from '@/core/store/state'
import type { Missing } from '@/core/useLoad'
import type { CartPatient } from '@/features/cart/patients/newPatient'
import { selectAllPatients } from '@/features/cart/patients/patientSelectors'
import { Member, type MemberProps } from '@/features/member-details/patient-card/Member'
import { useMemberDetailsConfig } from '@/features/member-details/useMemberDetailsConfig'
import { dismissKeyboardOnDrag } from '@/platform/device/input/pressing'
import { NotLoaded } from '@/ui/failures/NotLoaded'
import { AppError } from '@/ui/inputs/AppError'
import { H, V } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'

type MemberCardsProps = Omit<MemberProps, 'member' | 'index'> & {
  missingFamily?: Missing
  /** Stands at the list's foot. */
  children: ReactNode
}

// The key is the id alone. With the name in it, storing a typed name would build the card again, and lose the press
// that caused this.
const keyOf = ({ id }: CartPatient) => id
const formOf = ({ isOpen }: CartPatient) => (isOpen ? 'open' : 'closed')

/** A card for each patient, even for those who aren't in the order. */
export function MemberCards(props: MemberCardsProps) {
  const { listRef, isLoading, handleRemoveMember, missingFamily, children } = props
  const { title } = useMemberDetailsConfig()
  const patients = useAppSelector(selectAllPatients)
  const error = useAppSelector(state => state.newCart.error)
  return (
    <FlashList
      ref={listRef}
      data={patients}
      // A card is titled by its place, and the list doesn't redraw a row that has only moved up.
      extraData={patients.length}
      keyExtractor={keyOf}
      getItemType={formOf}
      renderItem={({ item, index }) => (
        <Member
          member={item}
          index={index}
          listRef={listRef}
          isLoading={isLoading && item.isOpen}
          handleRemoveMember={handleRemoveMember}
        />
      )}
      ListHeaderComponent={
        <View style={styles.head}>
          {Boolean(title) && <Heading style={styles.title}>{title}</Heading>}
          <AppError error={error} />
          {missingFamily && <NotLoaded what="family" {...missingFamily} />}
        </View>
      }
      ListFooterComponent={<View style={styles.foot}>{children}</View>}
      maintainVisibleContentPosition={{ disabled: true }}
      showsVerticalScrollIndicator={false}
      // With this, iPhones keep the field in use above the keyboard. Android moves the whole window.
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      {...dismissKeyboardOnDrag}
    />
  )
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: H(16), paddingTop: V(20), paddingBottom: V(8) },
  title: { fontSize: H(18), lineHeight: H(26) },
  foot: { paddingTop: V(8), paddingBottom: V(32) },
})
