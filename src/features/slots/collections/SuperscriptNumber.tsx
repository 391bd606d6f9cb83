import { StyleSheet, View, type TextStyle } from 'react-native'
import { Text } from '@/ui/text/Text'

type SuperscriptNumberProps = {
  number: number
  fontSize: number
  fontStyle: TextStyle
  superScriptStyle?: TextStyle
}

const SUFFIXES: Record<number, string> = { 1: 'st', 2: 'nd', 3: 'rd' }

/** Correct up to 20. No order has more collections. */
export const ordinalSuffix = (number: number) => SUFFIXES[number] ?? 'th'

/** An ordinal number with its suffix raised. */
export function SuperscriptNumber(props: SuperscriptNumberProps) {
  const { number, fontSize, fontStyle, superScriptStyle = fontStyle } = props
  return (
    <View style={styles.row}>
      <Text style={fontStyle}>{number}</Text>
      {/* A line as high as the number's would put the suffix beside the middle of the number. */}
      <Text style={{ ...superScriptStyle, fontSize: fontSize * 0.7, lineHeight: fontSize }}>
        {ordinalSuffix(number)}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'flex-start' } })
