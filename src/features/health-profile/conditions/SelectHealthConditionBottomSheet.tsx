/*
 * Shows the master tags as a list of checkboxes, with the child tags of the unfolded one beneath
 * it. The component keeps no state: the ticks and the unfolded id come in as props, and presses go
 * back out through the callbacks. `rows` flattens the two levels into one list, and `ConditionRow`
 * draws both kinds of row. Save stands in the footer, apart from the list.
 */
import type { RefObject } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { RecordId } from '@/core/api/customerRecords'
import type { MasterHealthTag } from '@/core/api/health/healthProfileRecords'
import { isTicked, type SelectedCondition } from '@/features/health-profile/conditions/conditionList'
import { BasePressable } from '@/ui/basics/BasePressable'
import { CustomButton } from '@/ui/buttons/CustomButton'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { SquareCheckOff, SquareCheckOn } from '@/ui/pictures/checks'
import { ChevronDown, ChevronUp } from '@/ui/pictures/signs'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { SheetFlatList } from '@/ui/sheets/sheetParts'
import { SheetTitle } from '@/ui/sheets/SheetTitle'
import { Text } from '@/ui/text/Text'

const TITLE = 'Select Health Condition'
/**
 * This many rows are drawn in the first pass, before the list adds more in steps.
 */
const ROWS_AT_ONCE = 30

type SelectHealthConditionBottomSheetProps = {
  conditionsSheetRef: RefObject<SheetMethods | null>
  conditions: MasterHealthTag[]
  selectedConditions: SelectedCondition[]
  /** The master tag that is unfolded. */
  conditionAccordion?: RecordId
  /**
   * Called without an id to fold the list.
   */
  setConditionAccordion: (id?: RecordId) => void
  handleConditionToggle: (masterId: RecordId) => void
  /**
   * A child is reported together with its master, since ticking the one can affect the other.
   */
  toggleCondition: (id: RecordId, masterId: RecordId) => void
  onConditionSave: () => void
  isLoading: boolean
}

/**
 * A row without `child` stands for the master tag itself.
 */
type Row = { master: MasterHealthTag; child?: { id: RecordId; name?: string } }

/** Ticks health conditions in the company's list. The caller decides what a tick means. */
export function SelectHealthConditionBottomSheet(props: SelectHealthConditionBottomSheetProps) {
  const { conditionsSheetRef, conditions, selectedConditions, conditionAccordion: unfolded } = props
  const { setConditionAccordion, handleConditionToggle, toggleCondition, onConditionSave, isLoading } = props
  // Limits the sheet's content to the window less 200: a window 800 high allows 600.
  const { height } = useWindowDimensions()
  // If 10 is unfolded and has the children 11 and 12, the masters 10 and 20 give the rows 10, 11,
  // 12, 20. The list's keys combine both ids, such as `[10,null]` for the master and `[10,11]` for
  // its child, so the two kinds can't clash.
  const rows = conditions.flatMap((master): Row[] => [
    { master },
    ...(master.id === unfolded ? (master.child_tags ?? []) : []).map(child => ({ master, child })),
  ])

  // One press does two things: it reports the tick and it folds or unfolds. A master that is
  // already unfolded folds, one with children unfolds in place of the last, and one without
  // children leaves the unfolded one as it is.
  function pressMaster({ id, child_tags }: MasterHealthTag) {
    handleConditionToggle(id)
    if (id === unfolded) setConditionAccordion()
    else if (child_tags?.length) setConditionAccordion(id)
  }

  // The rows themselves carry no ticks, so the list also gets `selectedConditions` as `extraData`,
  // which tells it that its rows depend on them.
  return (
    <AppBottomSheet
      ref={conditionsSheetRef}
      modal
      scrollVIew
      accessibilityLabel={TITLE}
      maxDynamicContentSize={height - 200}
      footer={
        <View style={styles.footer}>
          <CustomButton
            label="Save"
            primary
            fullWidth
            height={48}
            disabled={isLoading}
            isLoading={isLoading}
            onPress={onConditionSave}
          />
        </View>
      }
    >
      <SheetFlatList
        data={rows}
        extraData={selectedConditions}
        initialNumToRender={ROWS_AT_ONCE}
        keyExtractor={({ master, child }) => JSON.stringify([master.id, child?.id])}
        ListHeaderComponent={<SheetTitle>{TITLE}</SheetTitle>}
        renderItem={({ item: { master, child } }) =>
          child ? (
            <ConditionRow
              name={child.name}
              isChosen={isTicked(selectedConditions, child.id)}
              isChild
              onPress={() => toggleCondition(child.id, master.id)}
            />
          ) : (
            <ConditionRow
              name={master.name}
              isChosen={isTicked(selectedConditions, master.id)}
              isUnfolded={master.child_tags?.length ? master.id === unfolded : undefined}
              onPress={() => pressMaster(master)}
            />
          )
        }
        style={styles.list}
        contentContainerStyle={styles.rows}
      />
    </AppBottomSheet>
  )
}

type ConditionRowProps = {
  name?: string
  isChosen: boolean
  isChild?: boolean
  /** Missing if the row can't unfold. */
  isUnfolded?: boolean
  /**
   * For a master tag this also folds or unfolds it, for a child it just ticks.
   */
  onPress: () => void
}

/**
 * `isUnfolded` has three states: true and false draw an arrow up or down, and undefined draws
 * none. It is also passed on as `aria-expanded`, so a row that can't unfold doesn't claim to be
 * folded.
 */
function ConditionRow({ name, isChosen, isChild, isUnfolded, onPress }: ConditionRowProps) {
  const Check = isChosen ? SquareCheckOn : SquareCheckOff
  const Arrow = isUnfolded ? ChevronUp : ChevronDown
  return (
    <BasePressable
      role="checkbox"
      aria-checked={isChosen}
      aria-expanded={isUnfolded}
      onPress={onPress}
      customStyle={[styles.row, isChild && styles.child]}
    >
      <Check size={26} />
      <Text style={[styles.name, isChild && styles.childName]}>{name}</Text>
      {isUnfolded !== undefined && <Arrow size={20} color={Colors.slate} />}
    </BasePressable>
  )
}

/**
 * A child's indent of 38 is the checkbox of 26 plus the gap of 12, which lines its box up with the
 * master's name. The list may shrink but not grow, so a long one scrolls and a short one takes no
 * more room than it needs.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1 },
  rows: { paddingHorizontal: 20, paddingBottom: 12 },
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    borderTopWidth: 1,
    borderColor: Colors.grey10,
  },
  child: { minHeight: 46, marginLeft: 38, paddingVertical: 8 },
  name: { flex: 1, fontFamily: Fonts.manropeBold, fontSize: 15, lineHeight: 21 },
  childName: { fontFamily: Fonts.manropeMedium, fontSize: 14, lineHeight: 20 },
  footer: { paddingHorizontal: 20, paddingVertical: 12, borderTopWidth: 1, borderColor: Colors.grey10 },
})
