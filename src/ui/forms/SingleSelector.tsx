/*
 * Shows a card and, when it is pressed, a dialog with a radio list to choose from. The chosen
 * value belongs to the caller: a press on a row goes out through onSelect, and the new value comes
 * back as selectedValue. The dialog's hook holds only whether it is open. Half a second after
 * opening, the list scrolls to the selected row, unless a finger comes down on a row before that.
 */
import { memo, useEffect, useEffectEvent, useRef, type ReactNode } from 'react'
import { FlatList, StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { BasePressable, type BasePressableProps } from '@/ui/basics/BasePressable'
import { DisabledSelectorCard, SelectorCard } from '@/ui/forms/SelectorCard'
import { SelectorDialog, valueText } from '@/ui/forms/SelectorDialog'
import { isSelected, labelOf, type SelectorValue } from '@/ui/forms/selectorValues'
import { useSelectorDialog } from '@/ui/forms/useSelectorDialog'
import { Text } from '@/ui/text/Text'

type SingleSelectorProps = {
  selectableValues: readonly SelectorValue[]
  selectedValue?: SelectorValue | null
  onSelect: (value: SelectorValue) => void
  /**
   * Draws the content of the card, enabled or disabled. The card doesn't show selectedValue by
   * itself, so the caller has to draw it here.
   */
  renderValue: () => ReactNode
  titleText?: string
  ctaText?: string
  onClose?: () => void
  containerStyles?: StyleProp<ViewStyle>
  /**
   * Spread over the card after its own props, so a testID or an onPress given here replaces the
   * built-in one, including the press that opens the dialog.
   */
  buttonProps?: BasePressableProps
  /** Draws something in place of the small triangle. */
  renderCustomIcon?: () => ReactNode
  isDisabled?: boolean
  onDisabledPress?: () => void
}

/** A field that opens a list. The customer picks one value from it. */
export const SingleSelector = memo(function SingleSelector(props: SingleSelectorProps) {
  const { selectableValues, selectedValue, onSelect, renderValue, containerStyles, buttonProps } = props
  const { titleText, ctaText = 'CLOSE', onClose, renderCustomIcon, isDisabled, onDisabledPress } = props
  // Must stay above the early return, since hooks have to run in the same order whether the field
  // is disabled or not.
  const dialog = useSelectorDialog(onClose)

  if (isDisabled) {
    return (
      <DisabledSelectorCard containerStyles={containerStyles} onPress={onDisabledPress}>
        {renderValue()}
      </DisabledSelectorCard>
    )
  }
  // The owner hears of the value first and of the closing second. Picking the value that is
  // already selected reports it again.
  const pick = (value: SelectorValue) => {
    onSelect(value)
    dialog.close()
  }
  return (
    <>
      <SelectorCard
        testID="single-select-btn"
        containerStyles={containerStyles}
        sign={renderCustomIcon?.()}
        onPress={dialog.open}
        {...buttonProps}
      >
        {renderValue()}
      </SelectorCard>
      <SelectorDialog
        isVisible={dialog.isVisible}
        onClose={dialog.close}
        titleText={titleText}
        ctaText={ctaText}
        testIDs={{ title: 'title', close: 'close-modal-btn', closeText: 'btn-text' }}
      >
        <ValueList values={selectableValues} selected={selectedValue} onPick={pick} />
      </SelectorDialog>
    </>
  )
})

type ValueListProps = {
  values: readonly SelectorValue[]
  selected?: SelectorValue | null
  onPick: (value: SelectorValue) => void
}

const BEFORE_SCROLL_MS = 500

/** Mounted only while the dialog is open. So the tries to scroll to the selected value end when it closes. */
function ValueList({ values, selected, onPick }: ValueListProps) {
  const list = useRef<FlatList<SelectorValue>>(null)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  // This is -1 when nothing is selected or the selected value isn't in the list, and the first
  // match when there are duplicates. For position 50 the list draws 60 rows at first, for -1 it
  // draws 10.
  const position = values.findIndex(value => isSelected(value, selected))

  const scrollSoon = (animated: boolean) => {
    // Drops a try that is still waiting, so that at most one scroll is pending.
    clearTimeout(timer.current)
    timer.current = setTimeout(
      () => list.current?.scrollToIndex({ index: position, viewPosition: 0.5, animated }),
      BEFORE_SCROLL_MS,
    )
  }
  // Row 0 is at the top already and -1 is no row, so neither scrolls. As an effect event it can
  // read the position without becoming a dependency of the effect.
  const showSelected = useEffectEvent(() => position > 0 && scrollSoon(false))
  // Runs once for each opening: the list must not jump while the finger moves it.
  useEffect(() => {
    showSelected()
    return () => clearTimeout(timer.current)
  }, [])

  return (
    <FlatList
      ref={list}
      role="radiogroup"
      data={values}
      // The list can jump only to rows that it has drawn.
      initialNumToRender={Math.max(position, 0) + 10}
      extraData={selected}
      keyExtractor={(_value, index) => String(index)}
      onScrollToIndexFailed={() => scrollSoon(true)}
      renderItem={({ item }) => {
        const isChosen = isSelected(item, selected)
        return (
          <BasePressable
            testID="item-select-btn"
            role="radio"
            aria-checked={isChosen}
            // A moving list would make the press miss its row.
            onPressIn={() => clearTimeout(timer.current)}
            onPress={() => onPick(item)}
            customStyle={styles.row}
          >
            <Text testID="item-select-text" style={[valueText.value, isChosen && valueText.chosen]}>
              {labelOf(item)}
            </Text>
          </BasePressable>
        )
      }}
    />
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
    paddingVertical: 8,
  },
})
