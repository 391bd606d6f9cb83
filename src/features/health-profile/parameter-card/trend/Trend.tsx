import { StyleSheet, View } from 'react-native'
import { CHART_HEIGHT } from '@/features/health-profile/parameter-card/trend/chartScale'
import { lazyComponent } from '@/ui/loading/lazyComponent'

/**
 * A parameter's values over time. The code for this is loaded separately, at the latest when a trend is first opened.
 */
export const Trend = lazyComponent(
  () =>
    import('@/features/health-profile/parameter-card/trend/ChartComponent').then(
      module => module.ChartComponent,
    ),
  () => <View style={styles.room} />,
)

const styles = StyleSheet.create({ room: { height: CHART_HEIGHT } })
