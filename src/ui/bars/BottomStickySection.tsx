import { StyleSheet, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native'
import { system } from '@/platform/device/system'
import { ShadowContainer, type ShadowContainerProps } from '@/ui/basics/ShadowContainer'
import { ShowShimmer } from '@/ui/basics/ShowShimmer'
import { DoubleTapShield } from '@/ui/dialogs/DoubleTapShield'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { useEdgeInset } from '@/ui/SafeArea'
import { H, V } from '@/ui/scale'

type BottomStickySectionProps = ShadowContainerProps & { isLoading?: boolean; showShadow?: boolean }

/** The white panel at the bottom of the booking screens, with a soft shadow on its upper edge. */
export function BottomStickySection({
  isLoading = false,
  showShadow = true,
  ...panel
}: BottomStickySectionProps) {
  const { style, children, ...others } = panel
  const panelStyle = [styles.panel, style, grownBy(useEdgeInset('bottom'), style)]
  return (
    <ShowShimmer visible={isLoading} containerStyles={panelStyle} shimmerStyles={styles.placeholder}>
      <ShadowContainer
        side="top"
        startColor={withOpacity(Colors.black, 0.04)}
        endColor={withOpacity(Colors.black, 0)}
        distance={8}
        offset={[0, -2]}
        disabled={!showShadow}
        {...others}
        style={panelStyle}
      >
        {children}
        {/* The button that led here often lay at the same place. A double tap would press this bar's button, too. */}
        <DoubleTapShield />
      </ShadowContainer>
    </ShowShimmer>
  )
}

/** The panel reaches under the system's bar. Its content keeps the height that the style gives it. */
function grownBy(inset: number, style: StyleProp<ViewStyle>): ViewStyle {
  const { height, minHeight, maxHeight, padding, paddingVertical, paddingBottom } =
    StyleSheet.flatten(style) ?? {}
  const grown = (size?: DimensionValue) => (typeof size === 'number' ? size + inset : size)
  return {
    height: grown(height),
    minHeight: grown(minHeight),
    maxHeight: grown(maxHeight),
    paddingBottom: grown(paddingBottom ?? paddingVertical ?? padding ?? 0),
  }
}

const topCorners = {
  borderTopLeftRadius: H(24),
  borderTopRightRadius: H(24),
}

const styles = StyleSheet.create({
  panel: { ...topCorners, width: system.windowSize().width, backgroundColor: Colors.white },
  placeholder: { ...topCorners, minHeight: V(80), flexGrow: 1 },
})
