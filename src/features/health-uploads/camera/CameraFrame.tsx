/*
 * Stacks two bands and an opening over the whole parent. The bands take the height of their
 * content, and the opening stretches to fill what is left between them. Touches pass through the
 * opening and the bare frame to whatever lies below, while the controls inside the bands still get
 * theirs. The lower band also hands its layout to `measureBar`.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { useMeasuredBar } from '@/ui/messages/useMeasuredBar'
import { AppText } from '@/ui/text/AppText'

/** Lies over the camera's picture: dark bands with the controls, and marks for the paper's corners between them. */
export function CameraFrame({ header, footer }: { header: ReactNode; footer: ReactNode }) {
  // The top inset goes into the upper band. The lower band takes the bottom inset plus 12, but at
  // least 40: an inset of 34 gives 46, and one of 0 gives 40.
  const insets = useSafeAreaInsets()
  const measureBar = useMeasuredBar()
  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      <View style={[styles.upperBand, { paddingTop: insets.top }]}>{header}</View>
      <View pointerEvents="none" style={styles.opening}>
        <View style={[styles.corner, styles.upper, styles.left]} />
        <View style={[styles.corner, styles.upper, styles.right]} />
        <View style={[styles.corner, styles.lower, styles.left]} />
        <View style={[styles.corner, styles.lower, styles.right]} />
      </View>
      <View
        onLayout={measureBar}
        style={[styles.lowerBand, { paddingBottom: Math.max(40, insets.bottom + 12) }]}
      >
        <View style={styles.guide}>
          <AppText style={styles.guideText}>Include all corners for better accuracy</AppText>
        </View>
        {footer}
      </View>
    </View>
  )
}

/**
 * The bands and the side borders of the opening share this shade, so together they look like one
 * frame.
 */
const SHADE = withOpacity(Colors.black, 0.4)

/**
 * A corner mark joins `corner` with one of `upper` and `lower` and one of `left` and `right`. Each
 * of the two adds a single border, which makes an angle instead of a box.
 */
const styles = StyleSheet.create({
  upperBand: {
    minHeight: 82,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 10,
    backgroundColor: SHADE,
  },
  opening: { flex: 1, borderLeftWidth: 12, borderRightWidth: 12, borderColor: SHADE },
  corner: { position: 'absolute', width: 62, height: 62, borderColor: Colors.white },
  upper: { top: 10, borderTopWidth: 1 },
  lower: { bottom: 10, borderBottomWidth: 1 },
  left: { left: 14, borderLeftWidth: 1 },
  right: { right: 14, borderRightWidth: 1 },
  lowerBand: { gap: 24, paddingTop: 12, paddingHorizontal: 26, backgroundColor: SHADE },
  guide: {
    alignSelf: 'center',
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 8,
    backgroundColor: Colors.grey120,
  },
  guideText: { fontSize: 12, lineHeight: 16, color: Colors.white, textAlign: 'center' },
})
