import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { ScreenProps } from '@/core/navigation/routes'
import { AboutTheParameter } from '@/features/health-profile/parameter-details/AboutTheParameter'
import { hasMeanings } from '@/features/health-profile/parameter-details/parameterTexts'
import { useShownEntry } from '@/features/health-profile/parameter-details/useShownEntry'
import { YourHistoryTab } from '@/features/health-profile/parameter-details/YourHistoryTab'
import { SlidingTabs } from '@/ui/bars/SlidingTabs'
import { TitleBar } from '@/ui/bars/TitleBar'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

const HISTORY = 'Your History'
const ABOUT = 'About the Parameter'

type Props = ScreenProps<'HealthProfileInvestigationDetailScreen'>

/** All values of one parameter of a member, and their meaning. */
export function InvestigationDetailsScreen({ route, navigation }: Props) {
  const { item, customerRelationId: memberId, isVisualizing } = route.params
  const { master_investigation_detail: detail, ...entry } = useShownEntry(item, memberId, isVisualizing)
  const [tab, setTab] = useState(HISTORY)

  const reportOpening = useEffectEvent(() =>
    sendToAllServices(EventNames.healthParameterDetailsPageLoaded, {
      investigationName: detail.investigation_name,
      investigationValues: entry.investigation_data_points,
      memberId,
      isVisualizing,
    }),
  )
  useEffect(() => reportOpening(), [])

  return (
    <View style={styles.screen}>
      <TitleBar
        title={item.sectionTitle?.toUpperCase() ?? ''}
        isCentred
        onPressBack={navigation.goBack}
        ground={Colors.grey05}
      />
      <Text accessibilityRole="header" style={styles.name}>
        {detail.investigation_name}
      </Text>
      <View style={styles.tabs}>
        <SlidingTabs
          tabs={hasMeanings(detail) || tab === ABOUT ? [HISTORY, ABOUT] : [HISTORY]}
          active={tab}
          onChange={setTab}
        />
      </View>
      {tab === HISTORY ? (
        <YourHistoryTab
          investigation_data_points={entry.investigation_data_points}
          unit={detail.unit}
          normalRange={detail.reference_range?.normal_range}
          memberId={memberId}
          isVisualizing={isVisualizing}
        />
      ) : (
        <AboutTheParameter detail={detail} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.grey05 },
  name: {
    paddingHorizontal: 20,
    paddingBottom: 16,
    fontFamily: Fonts.manropeBold,
    fontSize: 18,
    lineHeight: 25,
    textAlign: 'center',
  },
  tabs: { paddingHorizontal: 20, paddingBottom: 16 },
})
