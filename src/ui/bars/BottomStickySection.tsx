import { StyleSheet } from 'react-native'
import { system } from '@/platform/device/system'
import { ShadowContainer, type ShadowContainerProps } from '@/ui/basics/ShadowContainer'
import { ShowShimmer } from '@/ui/basics/ShowShimmer'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { moderateHorizontalScale, moderateVerticalScale } from '@/ui/scale'

type BottomStickySectionProps = ShadowContainerProps & { isLoading?: boolean; showShadow?: boolean }

/** The white panel at the bottom of the booking screens, with a soft shadow on its upper edge. */
export function BottomStickySection({
  isLoading = false,
  showShadow = true,
  ...panel
}: BottomStickySectionProps) {
  const { style, children, ...others } = panel
  return (
    <ShowShimmer
      visible={isLoading}
      containerStyles={[styles.panel, style]}
      shimmerStyles={styles.placeholder}
    >
      <ShadowContainer
        side="top"
        startColor={withOpacity(Colors.black, 0.04)}
        endColor={withOpacity(Colors.black, 0)}
        distance={8}
        offset={[0, -2]}
        disabled={!showShadow}
        {...others}
        style={[styles.panel, style]}
      >
        {children}
      </ShadowContainer>
    </ShowShimmer>
  )
}

const topCorners = {
  borderTopLeftRadius: moderateHorizontalScale(24),
  borderTopRightRadius: moderateHorizontalScale(24),
}

const styles = StyleSheet.create({
  panel: { ...topCorners, width: system.windowSize().width, backgroundColor: Colors.white },
  placeholder: { ...topCorners, minHeight: moderateVerticalScale(80), flexGrow: 1 },
})
