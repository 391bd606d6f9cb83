/*
 * Shows which plan is in each of two slots, lets the user choose the slot to fill next, and
 * enables the compare button once both are filled. The slots' content and the active index come in
 * through props, so a press on a slot only passes its index to the caller. When the new index
 * comes back with the next render, it marks that slot as selected and moves the highlight, whose
 * animated position is the only state kept here.
 */
import { useEffect, useState } from 'react'
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native'
import {
  findPlan,
  type CheckupComparisonDocument,
} from '@/features/product-sections/comparison/comparisonPlans'
import {
  OPTION_UNSELECTED,
  type PlanSlots,
  type SlotIndex,
} from '@/features/product-sections/comparison/picker/planSlots'
import { nativeDriver } from '@/platform/views/motion/nativeDriver'
import { BasePressable } from '@/ui/basics/BasePressable'
import { AppButton } from '@/ui/buttons/AppButton'
import { ForwardArrow } from '@/ui/buttons/ForwardArrow'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { RoundCheckOff, RoundCheckOn } from '@/ui/pictures/checks'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type SelectionIndicatorProps = PlanSlots & {
  comparison: CheckupComparisonDocument
  setIndexToAssign: (index: SlotIndex) => void
  moveToComparisionPage: () => void
}

/**
 * `as const` keeps the elements typed as 0 and 1, which `setIndexToAssign` needs; a plain array
 * would give `number`.
 */
const SLOTS = [0, 1] as const
const SLIDE_MS = 300

/** The picker's foot: the two slots, and the button that goes on to the comparison. */
export function SelectionIndicator(props: SelectionIndicatorProps) {
  const { selectedCheckupIds, comparison, indexToAssign, setIndexToAssign, moveToComparisionPage } = props
  // The 130 covers what stands beside the slots: the bar's padding of 16 on both sides, the gap of
  // 8 and the button's 78 make 118, which leaves 12 spare. A window 390 wide gives the slots 260,
  // so 130 each. If those styles grow, this number must follow.
  const width = useWindowDimensions().width - 130
  // One empty slot is enough to fade the button and disable it.
  const isIncomplete = selectedCheckupIds.includes(OPTION_UNSELECTED)
  return (
    <View style={styles.bar}>
      <View role="tablist" style={[styles.slots, { width }]}>
        <Highlight index={indexToAssign} width={width / 2} />
        {SLOTS.map(index => (
          <Slot
            key={index}
            label={`Option ${index + 1}`}
            isFilled={selectedCheckupIds[index] !== OPTION_UNSELECTED}
            planName={findPlan(comparison, selectedCheckupIds[index])?.name}
            isActive={index === indexToAssign}
            onPress={() => setIndexToAssign(index)}
          />
        ))}
      </View>
      <View style={[styles.go, isIncomplete && styles.faded]}>
        <AppButton
          type="primary"
          size="small"
          fluid
          aria-label="Compare plans"
          disabled={isIncomplete}
          onPress={moveToComparisionPage}
          rightIcon={<ForwardArrow size={H(20)} />}
          buttonContentWrapperStyle={styles.goContent}
        />
      </View>
    </View>
  )
}

/**
 * Rendered before the slots, so it lies behind them, and it is as wide as one slot. At a width of
 * 130 it rests at 0 for index 0 and at 130 for index 1.
 */
function Highlight({ index, width }: { index: SlotIndex; width: number }) {
  // The initializer runs once and starts the value at the active slot, so nothing slides in when
  // the picker first appears.
  const [translateX] = useState(() => new Animated.Value(index * width))
  useEffect(() => {
    // Runs again when the width changes too, because the second slot's offset depends on it.
    const slide = Animated.timing(translateX, { toValue: index * width, duration: SLIDE_MS, ...nativeDriver })
    slide.start()
    // Ends an unfinished slide before the next one starts, and also when the component unmounts.
    return () => slide.stop()
  }, [translateX, index, width])
  return <Animated.View style={[styles.highlight, { width, transform: [{ translateX }] }]} />
}

type SlotProps = {
  label: string
  isFilled: boolean
  /**
   * Shown only while the slot is filled.
   */
  planName?: string
  isActive: boolean
  onPress: () => void
}

/**
 * `label` changes its line: an empty first slot reads "Select" above "Option 1", a filled one
 * "Option 1" above the plan's name.
 */
function Slot({ label, isFilled, planName, isActive, onPress }: SlotProps) {
  const Tick = isFilled ? RoundCheckOn : RoundCheckOff
  return (
    <BasePressable
      accessibilityRole="tab"
      aria-selected={isActive}
      onPress={onPress}
      customStyle={styles.slot}
    >
      <Tick size={H(19)} />
      <View style={styles.lines}>
        <Text style={styles.small}>{isFilled ? label : 'Select'}</Text>
        <Text numberOfLines={1} style={styles.name}>
          {isFilled ? planName : label}
        </Text>
      </View>
    </BasePressable>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 16,
    backgroundColor: Colors.white,
    boxShadow: `0px -10px 14px -6px ${withOpacity(Colors.black, 0.14)}`,
  },
  slots: { flexDirection: 'row', borderRadius: H(12), backgroundColor: Colors.grey05 },
  highlight: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    borderRadius: H(12),
    borderWidth: 1,
    borderColor: Colors.green100,
    backgroundColor: Colors.white,
  },
  slot: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 48, padding: 6 },
  lines: { flex: 1 },
  small: { fontFamily: Fonts.manropeMedium, fontSize: H(10), color: Colors.grey80 },
  name: { fontFamily: Fonts.manropeBold, fontSize: H(12), color: Colors.grey140 },
  go: { width: 78, height: 48 },
  faded: { opacity: 0.4 },
  // Without a label the button needs no gap after its icon.
  goContent: { marginLeft: 0, marginRight: H(8), marginVertical: 0 },
})
