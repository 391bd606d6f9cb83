/*
 * Cuts each text to a length limit and hands the list to Remarks, with a function that gives the
 * mark for an index.
 */
import { View } from 'react-native'
import { panelStyles } from '@/features/product-page/requisites/panelStyles'
import { Remarks } from '@/features/product-page/requisites/Remarks'
import { Text } from '@/ui/text/Text'

/**
 * Counted in UTF-16 units by slice: a text of 250 letters ends after the 200th, and no ellipsis is
 * added.
 */
const LONGEST_TEXT = 200

type ThingsToConsiderProps = { thingsToConsider?: string[]; isOrdered?: boolean; isParagraph?: boolean }

export function ThingsToConsider({ thingsToConsider, isOrdered, isParagraph }: ThingsToConsiderProps) {
  if (!thingsToConsider?.length) return null
  return (
    <View style={panelStyles.panel}>
      <Text accessibilityRole="header" style={panelStyles.heading}>
        Things to consider
      </Text>
      <Remarks
        texts={thingsToConsider.map(text => text.slice(0, LONGEST_TEXT))}
        markOf={index => (isParagraph ? '' : isOrdered ? `${index + 1}.` : '•')}
      />
    </View>
  )
}
