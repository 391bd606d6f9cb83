/*
 * Builds the bar at the bottom of the slot screen: the address strip, then the price or chosen
 * time beside the confirm button. It decides the layout from the number of collections and whether
 * the slot is instant, and leaves confirming to its caller. Only the price is read from the store
 * here; the rest arrives as props.
 */
import { StyleSheet, View } from 'react-native'
import type { SchedulerSlot } from '@/core/api/slotRecords'
import { useAppSelector } from '@/core/store/state'
import { SelectAddressStrip } from '@/features/address/saved/SelectAddressStrip'
import { CustomBottomSection } from '@/features/cart/bar/CustomBottomSection'
import { DiscountView } from '@/features/cart/bar/DiscountView'
import { selectOrderPrices } from '@/features/cart/cartTotals'
import { formatSlotTime } from '@/features/slots/slotGroups'
import { AppButton } from '@/ui/buttons/AppButton'
import { buttonWidth } from '@/ui/buttons/buttonLayout'
import { ForwardArrow } from '@/ui/buttons/ForwardArrow'
import { DoubleTapShield } from '@/ui/dialogs/DoubleTapShield'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { BottomBarGroup } from '@/ui/messages/BottomBarGroup'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type SlotsScreenBottomSectionProps = {
  /**
   * Undefined while nothing is chosen; the left side then stays empty unless it shows the price.
   */
  selectedSlot?: SchedulerSlot
  isInstant: boolean
  /**
   * Counted from 1. It is also what `onConfirm` receives.
   */
  collectionNumber: number
  noOfCollections: number
  /**
   * If missing or empty, the label is built from the numbers, such as "Confirm 1/2 slots".
   */
  submitCTA?: string
  isConfirmOrderLoadingForNewFlow: boolean
  onConfirm: (collection: number) => void
}

/** The address, the chosen time (for several collections the price), and the way on. */
export function SlotsScreenBottomSection(props: SlotsScreenBottomSectionProps) {
  const { selectedSlot, isInstant, collectionNumber, noOfCollections, submitCTA, onConfirm } = props
  // Two collections show the price, but an instant slot shows its time even then, as does a single
  // collection.
  const showsPrice = noOfCollections > 1 && !isInstant
  // `false` when the price is shown, which React Native ignores as a style. The button and its
  // shadow get the same value, so that their widths agree.
  const narrow = !showsPrice && styles.narrowButton
  // The key of the shield changes with the collection number, so React mounts a new shield for
  // each step.
  return (
    <BottomBarGroup>
      <SelectAddressStrip />
      <CustomBottomSection
        paddingHorizontal={16}
        leftSection={showsPrice ? <CartPrice /> : <SelectedTime slot={selectedSlot} />}
        rightSection={
          <AppButton
            type="primary"
            size="medium"
            label={submitCTA || `Confirm ${collectionNumber}/${noOfCollections} slots`}
            rightIcon={<ForwardArrow size={H(20)} />}
            isLoading={props.isConfirmOrderLoadingForNewFlow}
            onPress={() => onConfirm(collectionNumber)}
            buttonStyle={narrow}
            shadowStyle={narrow}
            buttonContentWrapperStyle={styles.buttonContent}
          />
        }
      />
      {/* For each collection the same button does another step. A double tap must not press it twice. */}
      <DoubleTapShield key={collectionNumber} />
    </BottomBarGroup>
  )
}

/**
 * A component of its own, so that the bar follows the order's prices in the store only while they
 * are shown.
 */
function CartPrice() {
  const prices = useAppSelector(selectOrderPrices)
  return <DiscountView {...prices} />
}

/**
 * Draws nothing without a slot. `accessible` joins label and time into one element for a screen
 * reader.
 */
const SelectedTime = ({ slot }: { slot?: SchedulerSlot }) =>
  slot && (
    <View accessible style={styles.selected}>
      <Text style={styles.label}>Selected slot:</Text>
      <Text style={styles.time}>{formatSlotTime(slot)}</Text>
    </View>
  )

/**
 * These widths apply only beside the time; beside the price the button keeps its usual size.
 */
const styles = StyleSheet.create({
  // No wider than its label needs, so that day and time stay on one line.
  narrowButton: { width: 'auto', minWidth: H(152), maxWidth: buttonWidth('medium') },
  buttonContent: { marginHorizontal: H(8) },
  selected: { gap: 2, paddingRight: H(6) },
  label: { fontSize: H(12), color: Colors.slate },
  time: { fontFamily: Fonts.manropeExtraBold, fontSize: H(14), lineHeight: H(20), color: Colors.green100 },
})
