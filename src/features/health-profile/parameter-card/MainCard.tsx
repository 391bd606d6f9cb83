import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { memo, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { EventNames, type EventName } from '@/analytics/eventNames'
import type { EventParameters } from '@/analytics/eventParametersNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { RecordId } from '@/core/api/customerRecords'
import type { InvestigationEntry } from '@/core/api/health/healthProfileRecords'
import { formatDateFromStringUtc } from '@/core/dates/recordDates'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import {
  followFetched,
  isBeingSaved,
  isBookmarked,
  toggleBookmark,
} from '@/features/health-profile/parameter-card/bookmarkParameter'
import type { CardSetting } from '@/features/health-profile/parameter-card/cardSetting'
import { hasTrend, isShown } from '@/features/health-profile/parameter-card/parameterRules'
import {
  cardKeyOf,
  changeParameter,
  CLOSED,
  closeAllTabs,
  fetchOf,
  useParameterState,
  type CardTab,
} from '@/features/health-profile/parameter-card/parameterState'
import { ParameterToolbar } from '@/features/health-profile/parameter-card/ParameterToolbar'
import { Remarks } from '@/features/health-profile/parameter-card/Remarks'
import { Trend } from '@/features/health-profile/parameter-card/trend/Trend'
import { ValueBlock } from '@/features/health-profile/parameter-card/ValueBlock'
import { Unfolding } from '@/platform/views/motion/unfolding'
import { BasePressable } from '@/ui/basics/BasePressable'
import { easeInEaseOut } from '@/ui/basics/easeInEaseOut'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Dots } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

type MainCardProps = Omit<CardSetting, 'customer'> & {
  /** The parameter, with the title of its section. */
  item: InvestigationEntry
  /** The parameter whose tab may be open. */
  selectedIdForCards: RecordId
  setSelectedIdForCards: (investigationId: RecordId) => void
  /** Called when the trend or the remarks are opened or closed. */
  onResize?: (item: InvestigationEntry) => void
}

/** One parameter: its last value, its trend and its remarks. */
export function MainCard({ selectedIdForCards, ...card }: MainCardProps) {
  const { master_investigation_detail: detail } = card.item
  const isSelected = selectedIdForCards === detail.investigation_id
  return isShown(detail) && <ParameterCard {...card} isSelected={isSelected} />
}

type ParameterCardProps = Omit<MainCardProps, 'selectedIdForCards'> & { isSelected: boolean }

/** When another card unfolds, the list draws all its rows again. `memo` spares the cards that stay the same. */
const ParameterCard = memo(function ParameterCard(props: ParameterCardProps) {
  const { item, customerRelationId, isVisualizing, isSelected, reportDetails } = props
  const { master_investigation_detail: detail, investigation_data_points: points } = item
  const { investigation_id: investigationId = '', investigation_name: investigationName } = detail
  const name = investigationName ?? 'this parameter'
  const navigation = useNavigation<NavigationProp<RouteParams>>()

  const key = cardKeyOf(props)
  const state = useParameterState(key)
  useEffect(() => followFetched(key, item), [key, item])

  const openTab = isSelected ? state.openTab : undefined
  // A closed card shows the last value: nobody must take an older one for it.
  const point = openTab && state.chosen?.from === fetchOf(item) ? state.chosen.point : points?.[0]
  const tabs: CardTab[] = []
  if (hasTrend(detail)) tabs.push('trend')
  if (point?.medical_remarks_text) tabs.push('remarks')

  const report = (event: EventName, values: EventParameters) =>
    sendToAllServices(event, {
      investigationId,
      investigationName,
      ...values,
      memberId: customerRelationId,
      isVisualizing,
    })

  function pressTab(tab: CardTab) {
    const isOpening = tab !== openTab
    if (isOpening && tab === 'trend') report(EventNames.trendIconClicked, { investigationValues: points })
    easeInEaseOut()
    if (!isSelected) closeAllTabs()
    changeParameter(key, isOpening ? { openTab: tab } : CLOSED)
    props.setSelectedIdForCards(investigationId)
    props.onResize?.(item)
  }

  function pressBookmark() {
    if (isBeingSaved(key)) return
    report(EventNames.parameterBookmarked, { investigationValue: point?.investigation_value })
    void toggleBookmark(props)
  }

  // Outside the list, the parameter has the title of its profile, not of the section in which it was pressed.
  const entry = { ...item, sectionTitle: detail.profile_name || item.sectionTitle }

  function openDetails() {
    report(EventNames.healthParameterClicked, { investigationValue: point?.investigation_value })
    props.setSelectedCard(entry)
    navigation.navigate(RouteNames.HEALTH_PROFILE_INVESTIGATION_DETAIL_SCREEN, {
      item: entry,
      reportDetails,
      customerRelationId,
      isVisualizing,
    })
  }

  function openActions() {
    props.setSelectedCard(entry)
    props.setIsBottomSheetOpen?.(true)
    props.innvestigationCardRef.current?.expand()
  }

  return (
    <View testID="parameter" style={[styles.card, openTab && styles.unfolding]}>
      <View style={styles.top}>
        <Text style={styles.date}>{point?.reported_at && formatDateFromStringUtc(point.reported_at)}</Text>
        {!props.showVisualize && (
          <BasePressable
            accessibilityLabel="More actions"
            subject={name}
            hitSlop={{ top: 12, left: 12, right: 8 }}
            onPress={openActions}
          >
            <Dots size={20} />
          </BasePressable>
        )}
      </View>
      <ValueBlock detail={detail} point={point} isOverTrend={openTab === 'trend'} onPress={openDetails} />
      <Unfolding key={`trend of ${key}`} isOpen={openTab === 'trend'}>
        <Trend
          item={item}
          chosen={point}
          increase={chosen => changeParameter(key, { chosen: { point: chosen, from: fetchOf(item) } })}
        />
      </Unfolding>
      <Unfolding key={`remarks of ${key}`} isOpen={openTab === 'remarks' && tabs.includes('remarks')}>
        <Remarks point={point} />
      </Unfolding>
      <ParameterToolbar
        name={name}
        tabs={tabs}
        openTab={openTab}
        onPressTab={pressTab}
        isBookmarked={isBookmarked(state, item)}
        isBookmarkBusy={state.bookmark?.isBeingSaved}
        onPressBookmark={pressBookmark}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 20,
    marginBottom: 12,
    borderRadius: 16,
    backgroundColor: Colors.white,
  },
  // Only while the card is unfolded: cutting off the content at round corners makes scrolling slow.
  unfolding: { overflow: 'hidden' },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 20,
    marginTop: 12,
    paddingLeft: 16,
    paddingRight: 10,
  },
  date: { fontFamily: Fonts.manropeMedium, fontSize: 12, lineHeight: 18, color: Colors.grey80 },
})
