/*
 * Shows the navigation bars, the sliding tabs and the progress bar side by side in their different
 * states. The navigation bars sit inside made-up location and route contexts, so that they can be
 * rendered without a real screen around them. The tabs are live and keep their choice in local
 * state, while the back buttons of the plain top bars do nothing.
 */
import { NavigationRouteContext } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { LocationContext, useLocationInfo } from '@/core/location/LocationContext'
import { RouteNames } from '@/core/navigation/routeNames'
import { ProgressBar } from '@/ui/bars/ProgressBar'
import { SlidingTabs } from '@/ui/bars/SlidingTabs'
import { Topbar } from '@/ui/bars/Topbar'
import { TopNavigationBar } from '@/ui/bars/TopNavigationBar'
import { Colors } from '@/ui/kit/colors'

const noop = () => {}
/**
 * Long enough to put a title under pressure beside the progress, the city selector or neither of
 * them.
 */
const LONG_TITLE = 'Comprehensive Full Body Checkup with Vitamin D and B12 for Senior Citizens'

export function Bars() {
  // Read outside the provider rendered below, then spread into its value: the bars get the city
  // Bengaluru, while the other location fields stay as they were.
  const location = useLocationInfo()
  // The union matches the two entries of the tabs array, so a renamed tab has to be changed in
  // both places.
  const [tab, setTab] = useState<'PDF' | 'Digital'>('PDF')
  return (
    <View style={styles.bars}>
      <LocationContext value={{ ...location, currentLocation: { name: 'Bengaluru' } }}>
        <NavigationRouteContext value={{ key: 'slots', name: RouteNames.SELECT_SLOTS }}>
          <TopNavigationBar title="Select slot" />
          <TopNavigationBar showProgress={false} title="Review order" />
          <TopNavigationBar showProgress={false} title={LONG_TITLE} />
          <TopNavigationBar title={LONG_TITLE} />
          <TopNavigationBar showProgress={false} showCitySelector title={LONG_TITLE} />
          <TopNavigationBar showProgress={false} showCitySelector />
          <TopNavigationBar showProgress={false} showCitySelector showShadow={false} title="Member details" />
        </NavigationRouteContext>
        <NavigationRouteContext value={{ key: 'search', name: RouteNames.SEARCH }}>
          <TopNavigationBar title="No step" />
        </NavigationRouteContext>
      </LocationContext>
      <Topbar title="Order details" subTitle=" #40213" backAction={noop} />
      <Topbar title="Order tracker with a rather long title" backAction={noop} />
      <Topbar title="Without a back button" showShadow={false} />
      <SlidingTabs tabs={['PDF', 'Digital']} active={tab} onChange={setTab} />
      <View style={styles.progress}>
        <ProgressBar />
        <ProgressBar currentValue={3} startColor={Colors.orange20} endColor={Colors.orange100} />
        <ProgressBar currentValue={null} totalValue={null} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  bars: { gap: 16, paddingBottom: 8 },
  progress: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 16 },
})
