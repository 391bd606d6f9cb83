import { StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { useFoot, type FootPlace } from '@/features/health-profile/member-page/useFoot'
import { useIsRaised } from '@/features/health-profile/member-page/useIsRaised'
import { Colors } from '@/ui/kit/colors'
import { useMeasuredBar } from '@/ui/messages/useMeasuredBar'
import { useEdgeInset } from '@/ui/SafeArea'

type PageFootProps = FootPlace & {
  /** The height that the buttons need. */
  height: number
}

/** The dark ground behind the page's buttons. It covers the list behind them, and reaches behind the system's bar. */
export function PageFoot({ height, ...place }: PageFootProps) {
  const { bottom, rise, rising } = useFoot(place)
  const inset = useEdgeInset('bottom')
  const measureBar = useMeasuredBar(inset + (useIsRaised(place.position) ? rise : 0))
  return (
    <>
      <View style={[styles.ground, { height: inset }]} />
      <Animated.View
        onLayout={measureBar}
        style={[styles.ground, { bottom: inset - SEAM, height: bottom - inset + height + SEAM }, rising]}
      />
    </>
  )
}

/** The two parts overlap by this much. Otherwise the list could show through an edge between two pixels. */
const SEAM = 1

const styles = StyleSheet.create({
  ground: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: Colors.grey140 },
})
