import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Svg } from 'react-native-svg'

/** Fills a banner's box of any shape with one tint, and fits a scene of 240 by 110 into it. */
export const BannerGround = ({ tint, children }: { tint: string; children: ReactNode }) => (
  <View style={[StyleSheet.absoluteFill, styles.ground, { backgroundColor: tint }]}>
    <Svg
      width="100%"
      height="100%"
      viewBox="0 0 240 110"
      fill="none"
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      {children}
    </Svg>
  </View>
)

const styles = StyleSheet.create({ ground: { borderRadius: 14, overflow: 'hidden' } })
