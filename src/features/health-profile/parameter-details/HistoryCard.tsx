import { useNavigation, useRoute, type NavigationProp, type RouteProp } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { RecordId } from '@/core/api/customerRecords'
import type { InvestigationDataPoint, NormalRange } from '@/core/api/health/healthProfileRecords'
import { formatDateFromStringUtc } from '@/core/dates/recordDates'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { valueWord } from '@/features/health-profile/parameter-details/valueWord'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { sign } from '@/ui/pictures/Sign'
import { Text } from '@/ui/text/Text'

const OWN_LABORATORY = 'Velzin Labs'

const ReportIcon = sign('report')
const ReviewIcon = sign('review')

export type HistorySetting = {
  unit?: string | null
  normalRange?: NormalRange | null
  /** The values are a sample, so no report has them. */
  isVisualizing?: boolean
  memberId?: RecordId
}

/** One measured value, and a button that opens its report. */
export function HistoryCard({ item, ...setting }: HistorySetting & { item: InvestigationDataPoint }) {
  const { unit, normalRange, isVisualizing = false } = setting
  const look = item.is_abnormal ? LOOKS.abnormal : LOOKS.normal
  const date = item.reported_at ? formatDateFromStringUtc(item.reported_at) : ''
  return (
    <View testID="measured value" style={styles.card}>
      <View style={styles.row}>
        <View style={styles.amount}>
          <Text style={[styles.value, look.value]}>
            {item.investigation_value}
            <Text style={styles.unit}>{` ${unit ?? ''}`}</Text>
          </Text>
          <View style={[styles.tag, look.tag]}>
            <Text style={[styles.word, look.word]}>{valueWord(item, normalRange)}</Text>
          </View>
        </View>
        {!isVisualizing && <Ways item={item} date={date} {...setting} />}
      </View>
      <Text style={styles.origin}>{[date, item.lab_name].filter(Boolean).join(' • ')}</Text>
    </View>
  )
}

type WaysProps = HistorySetting & { item: InvestigationDataPoint; date: string }

function Ways({ item, date, memberId, isVisualizing }: WaysProps) {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { params } = useRoute<RouteProp<RouteParams, 'HealthProfileInvestigationDetailScreen'>>()
  const report = params.reportDetails?.find(({ id }) => String(id) === String(item.vz_report_id))

  const openReport = () => {
    const record = { name: report?.file_name, report_url: report?.report_url }
    navigation.navigate(RouteNames.KEZ_REPORT_PDF_SCREEN, { record }, { merge: true })
  }

  function review() {
    sendToAllServices(EventNames.reviewParameterClicked, { memberId, isVisualizing })
    navigation.navigate(RouteNames.HEALTH_PROFILE_LOADING_SCREEN, {
      report_id: item.system_external_report_id ?? undefined,
      dataPointId: item.system_external_investigation_result_id ?? undefined,
      memberId,
    })
  }

  return (
    <View style={styles.ways}>
      {!!item.vz_report_id && (
        <BasePressable
          accessibilityLabel="Open the report"
          subject={date}
          disabled={!report}
          onPress={openReport}
          customStyle={[styles.way, !report && styles.dimmed]}
        >
          <ReportIcon size={22} color={Colors.astonGreen100} />
        </BasePressable>
      )}
      {item.lab_name !== OWN_LABORATORY && (
        <BasePressable
          accessibilityLabel="Review this value"
          subject={date}
          disabled={!item.system_external_report_id}
          onPress={review}
          customStyle={[styles.way, !item.system_external_report_id && styles.dimmed]}
        >
          <ReviewIcon size={22} color={Colors.astonGreen100} />
        </BasePressable>
      )}
    </View>
  )
}

const LOOKS = {
  normal: StyleSheet.create({
    value: { color: Colors.astonGreen60 },
    tag: { backgroundColor: Colors.astonGreen05 },
    word: { color: Colors.astonGreen80 },
  }),
  abnormal: StyleSheet.create({
    value: { color: Colors.red100 },
    tag: { backgroundColor: Colors.red10 },
    word: { color: Colors.red100 },
  }),
}

const styles = StyleSheet.create({
  card: {
    minHeight: 80,
    justifyContent: 'center',
    gap: 2,
    marginBottom: 8,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: Colors.white,
  },
  row: { minHeight: 32, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  amount: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  value: { flexShrink: 1, fontFamily: Fonts.manropeBold, fontSize: 18, lineHeight: 24 },
  unit: { fontFamily: Fonts.manropeMedium, fontSize: 13, color: Colors.grey80 },
  tag: { paddingVertical: 2, paddingHorizontal: 8, borderRadius: 6 },
  word: { fontFamily: Fonts.manropeBold, fontSize: 12, lineHeight: 17 },
  ways: { flexDirection: 'row', marginVertical: -6, marginRight: -10 },
  way: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  dimmed: { opacity: 0.4 },
  origin: { fontFamily: Fonts.manropeMedium, fontSize: 12, lineHeight: 18, color: Colors.grey80 },
})
