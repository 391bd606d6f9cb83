import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

type DashedDividerProps = {
  dashSize: number
  dashGap: number
  color: string
  thickness: number
  marginTop?: number
  marginBottom?: number
}

export function DashedDivider(props: DashedDividerProps) {
  const { dashSize, dashGap, color, thickness, marginTop, marginBottom } = props
  const [width, setWidth] = useState(0)
  const fullSteps = Math.floor(width / (dashSize + dashGap))
  const dash = { width: dashSize, height: thickness, backgroundColor: color, flexShrink: 0 }
  return (
    <View
      style={[styles.dashedDividerStyle, { marginTop, marginBottom }]}
      onLayout={event => setWidth(event.nativeEvent.layout.width)}
    >
      {Array.from({ length: fullSteps + 1 }, (_, index) => (
        <View key={index} style={[dash, index > 0 && { marginLeft: dashGap }]} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ dashedDividerStyle: { flexDirection: 'row', overflow: 'hidden' } })
