import { Fragment, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { DisabledSelectorCard, SelectorCard } from '@/ui/forms/SelectorCard'
import { SelectorDialog } from '@/ui/forms/SelectorDialog'
import { isAmongSelected, labelOf, type SelectorValue } from '@/ui/forms/selectorValues'
import { useSelectorDialog } from '@/ui/forms/useSelectorDialog'
import { Colors } from '@/ui/kit/colors'
import { Picture, type PictureSource } from '@/ui/pictures/Picture'
import { Text } from '@/ui/text/Text'

type MultiSelectorProps = {
  selectableValues: readonly SelectorValue[]
  selectedValues: readonly SelectorValue[]
  /** Called with the tapped value; the owner adds it to the selected ones or takes it out. */
  onSelect: (value: SelectorValue) => void
  selectedItemIcon: PictureSource
  defaultItemIcon: PictureSource
  renderValue: () => ReactNode
  titleText?: string
  ctaText?: string
  onClose?: () => void
  containerStyles?: StyleProp<ViewStyle>
  isDisabled?: boolean
}

/** A field that opens a check list. */
export function MultiSelector(props: MultiSelectorProps) {
  const { selectableValues, selectedValues, onSelect, selectedItemIcon, defaultItemIcon } = props
  const { renderValue, titleText, ctaText = 'DONE', onClose, containerStyles, isDisabled } = props
  const dialog = useSelectorDialog(onClose)

  if (isDisabled) {
    return <DisabledSelectorCard containerStyles={containerStyles}>{renderValue()}</DisabledSelectorCard>
  }
  return (
    <>
      <SelectorCard testID="render-values-btn" containerStyles={containerStyles} onPress={dialog.open}>
        {renderValue()}
      </SelectorCard>
      <SelectorDialog
        isVisible={dialog.isVisible}
        onClose={dialog.close}
        titleText={titleText}
        ctaText={ctaText}
        testIDs={{ title: 'title', close: 'close-modal-btn', closeText: 'close-modal-text' }}
        style={styles.dialog}
      >
        <ScrollView>
          {selectableValues.map((value, index) => {
            const isChecked = isAmongSelected(value, selectedValues)
            return (
              <Fragment key={labelOf(value)}>
                {index > 0 && <View style={styles.divider} />}
                <BasePressable
                  testID="multi-select-value-btn"
                  accessibilityRole="checkbox"
                  aria-checked={isChecked}
                  onPress={() => onSelect(value)}
                  customStyle={styles.row}
                >
                  <Picture source={isChecked ? selectedItemIcon : defaultItemIcon} style={styles.icon} />
                  <Text testID="multiselect-value" style={styles.value}>
                    {labelOf(value)}
                  </Text>
                </BasePressable>
              </Fragment>
            )
          })}
        </ScrollView>
      </SelectorDialog>
    </>
  )
}

const styles = StyleSheet.create({
  dialog: { maxWidth: 400 },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
    paddingVertical: 8,
  },
  icon: { width: 20, height: 20 },
  value: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: Colors.slate },
  divider: { height: 1, backgroundColor: Colors.mist },
})
