/*
 * Shows a bottom sheet with a city's plans, where the customer fills two slots and moves on to the
 * comparison screen. The owner holds the visible flag and the pre-selected ids, while the slots
 * live here as state. When the flag turns true, the slots are set during render, and an effect
 * then presents the sheet and empties the owner's ids. Pressing a row puts its plan in a slot, and
 * the footer shows the slots, changes the active one and starts the navigation.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { RecordId } from '@/core/api/customerRecords'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import {
  findPlan,
  type CheckupComparisonDocument,
  type PlanPair,
} from '@/features/product-sections/comparison/comparisonPlans'
import { PlanRow } from '@/features/product-sections/comparison/picker/PlanRow'
import { openingSlots, withPlan } from '@/features/product-sections/comparison/picker/planSlots'
import { SelectionIndicator } from '@/features/product-sections/comparison/picker/SelectionIndicator'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { SheetFlatList } from '@/ui/sheets/sheetParts'
import { Text } from '@/ui/text/Text'

/**
 * Adds this screen's parameters to the app's route types. Both plans are optional, as a slot's id
 * may match no plan.
 */
declare module '@/core/navigation/routes' {
  interface Routes {
    CheckupComparison: Partial<PlanPair> & { memberId?: string }
  }
}

export type PlanPickerProps = {
  isComparisonModalVisible: boolean
  setIsComparisonModalVisible: (isVisible: boolean) => void
  /** The package ids with which the two slots start. */
  preSelectedCheckup: readonly RecordId[]
  /** Called with an empty list once the sheet has read the ids. */
  setPreSelectedCheckup?: (none: never[]) => void
  /** If this is set, only this patient of the cart gets a compared plan. */
  memberId?: string
}

const TITLE = 'Full Body Checkup Plans'

export function ComparisonModal(props: PlanPickerProps & { comparison: CheckupComparisonDocument }) {
  const { comparison, isComparisonModalVisible: isVisible, setIsComparisonModalVisible: setIsVisible } = props
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const sheet = useRef<SheetMethods>(null)

  // The pre-selected ids are read once, when the sheet opens, as the owner then empties them.
  const [slots, setSlots] = useState(() => openingSlots(comparison, props.preSelectedCheckup))
  const [wasVisible, setWasVisible] = useState(isVisible)
  // Setting state during render makes React render again before anything is drawn, so the sheet
  // never shows the slots of its last opening. The old value must be updated here, or this would
  // repeat without end.
  if (isVisible !== wasVisible) {
    setWasVisible(isVisible)
    // Closing leaves the slots alone, so they don't change while the sheet slides away.
    if (isVisible) setSlots(openingSlots(comparison, props.preSelectedCheckup))
  }

  // An effect event sees the latest props without being a dependency, so new callbacks from the
  // owner don't present the sheet again. The ids may be emptied here because the slots were filled
  // in the render before.
  const open = useEffectEvent(() => {
    sendToAllServices(EventNames.compareBottomSheetViewed)
    sheet.current?.present()
    props.setPreSelectedCheckup?.([])
  })
  // Runs on mount too, so a sheet that is mounted with the flag already set opens at once.
  useEffect(() => {
    if (isVisible) open()
    else sheet.current?.dismiss()
  }, [isVisible])

  const updateSelectedCheckupIds = (id: string) => setSlots(withPlan(slots, id))

  // The order of the slots is kept: the first becomes checkup1 and the second checkup2.
  function moveToComparisionPage() {
    const [checkup1, checkup2] = slots.selectedCheckupIds.map(id => findPlan(comparison, id))
    const params = { checkup1, checkup2, memberId: props.memberId }
    // With pop set to false, the navigator doesn't go back to a comparison screen further down the
    // stack.
    navigation.navigate(RouteNames.CHECKUP_COMPARISON, params, { pop: false })
    // Closes the sheet here, too, since a covered screen is frozen and runs no effect.
    sheet.current?.dismiss()
    // Brings the owner's flag in line with the closed sheet, so that setting it to true later
    // counts as a change and opens the sheet again.
    setIsVisible(false)
  }

  // The list gets the slots as extraData because its data stays the same when a plan is picked;
  // without it the rows would keep their old ticks. A swipe that closes the sheet reaches the
  // owner through onDismiss.
  return (
    <AppBottomSheet
      ref={sheet}
      modal
      scrollVIew
      title={TITLE}
      snapPoints={['80%']}
      onDismiss={() => setIsVisible(false)}
      footer={
        <SelectionIndicator
          {...slots}
          comparison={comparison}
          setIndexToAssign={indexToAssign => setSlots({ ...slots, indexToAssign })}
          moveToComparisionPage={moveToComparisionPage}
        />
      }
    >
      <View style={styles.heading}>
        <Text role="heading" style={styles.title}>
          {TITLE}
        </Text>
        <Text style={styles.hint}>Select any 2 plans from the options below</Text>
      </View>
      <View style={styles.plans}>
        <SheetFlatList
          data={comparison.checkups}
          extraData={slots}
          keyExtractor={plan => plan.data.velzinId}
          renderItem={({ item: plan }) => (
            <PlanRow
              plan={plan}
              isSelected={slots.selectedCheckupIds.includes(plan.data.velzinId)}
              onPress={() => updateSelectedCheckupIds(plan.data.velzinId)}
            />
          )}
          contentContainerStyle={styles.list}
        />
        <LinearGradient
          colors={[withOpacity(Colors.black, 0.06), withOpacity(Colors.black, 0)]}
          style={styles.shadow}
        />
      </View>
    </AppBottomSheet>
  )
}

/**
 * The shadow lies over the top of the list and lets touches through, so the rows under it can
 * still be pressed. The list's bottom padding lets the last row scroll clear of the edge.
 */
const styles = StyleSheet.create({
  heading: { gap: 4, paddingHorizontal: H(16), paddingTop: H(4), paddingBottom: H(16) },
  title: { fontFamily: Fonts.manropeExtraBold, fontSize: H(18), color: Colors.grey140 },
  hint: { fontFamily: Fonts.manropeMedium, fontSize: H(13), color: Colors.grey80 },
  plans: { flex: 1 },
  shadow: { position: 'absolute', top: 0, left: 0, right: 0, height: 14, pointerEvents: 'none' },
  list: { paddingHorizontal: H(16), paddingTop: 4, paddingBottom: 50 },
})
