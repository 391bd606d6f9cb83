/*
 * Shows an uploaded report in two tabs, its pages or the values read from them, and keeps it up to
 * date. The report lives in the route's params: `refresh` fetches it and writes it back with
 * `setParams`, which renders the screen anew. It runs when the screen gains focus and when records
 * change, and its cleanup stops the request under way. A card in the list hands its value to
 * `review`, which opens the review screen.
 */
import { useFocusEffect } from '@react-navigation/native'
import { FlashList } from '@shopify/flash-list'
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ExternalInvestigationResult } from '@/core/api/health/externalReportRecords'
import { getInvestigationsForExternalReport } from '@/core/api/health/externalReportsApi'
import { keepTrying } from '@/core/http/keepTrying'
import { pathSegment } from '@/core/http/uri'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { createNewestRun } from '@/core/newestRun'
import { pluralize } from '@/core/text'
import { useRecordChanges } from '@/features/health-records/recordsChanged'
import { CompletedReport, WarningIcon } from '@/features/health-uploads/pictures/recordIcons'
import { KezCardWithoutGraph } from '@/features/health-uploads/uploaded-report/KezCardWithoutGraph'
import { NoticeBox } from '@/features/health-uploads/uploaded-report/NoticeBox'
import { reviewOf } from '@/features/health-uploads/uploaded-report/reportPages'
import { ViewReportAssets } from '@/features/health-uploads/uploaded-report/ViewReportAssets'
import { listScroller } from '@/platform/views/lists/listScroller'
import { SlidingTabs } from '@/ui/bars/SlidingTabs'
import { TitleBar } from '@/ui/bars/TitleBar'
import { useUpdateEffect } from '@/ui/basics/useUpdateEffect'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

const TABS = ['PDF', 'Digital'] as const

type Props = ScreenProps<'HealthProfileLabReportWithPdfScreen'>

/** An uploaded report: its pages, and the values that were read out of them. */
export function LabReportWithPdfView({ route, navigation }: Props) {
  const { reportDetails, customer, shouldShowDigitalByDefault = false, report_id } = route.params
  // The param only picks the first tab. A later change of params, such as a refreshed report,
  // leaves the customer's choice alone.
  const [tab, setTab] = useState<(typeof TABS)[number]>(shouldShowDigitalByDefault ? 'Digital' : 'PDF')
  // Without a report both are undefined, and the list below falls back to an empty one.
  const { assets, investigation_results: values } = reportDetails ?? {}

  // A review changes the report. Until the new report has come, it looks as if nothing had been saved.
  const [request] = useState(createNewestRun)
  // Depends on the id and not on `reportDetails`. Otherwise each fetched report would make a new
  // `refresh`, and the focus effect would fetch again without end.
  const refresh = useCallback(() => {
    const id = pathSegment(report_id)
    // Without an id there is nothing to ask for, and so nothing to clean up.
    if (!id) return
    const signal = request.begin()
    const stopAsking = keepTrying(async () => {
      const { data } = await getInvestigationsForExternalReport(id)
      // An answer may arrive after its run has ended. Dropping it keeps an older report from
      // replacing a newer one.
      if (!signal.aborted) navigation.setParams({ reportDetails: data })
      return true
    })
    // Both are needed: one ends the run whose answer may still come, the other stops further
    // tries.
    return () => {
      request.end()
      stopAsking()
    }
  }, [navigation, report_id, request])
  // Runs again on each return to this screen, for instance from a review, and cleans up when the
  // screen loses focus.
  useFocusEffect(refresh)
  const changes = useRecordChanges()
  // Records can also change while this screen stays in focus, when the focus effect has no reason
  // to run.
  useUpdateEffect(refresh, [changes])

  // Opens above this report, even if the review of another report is open below.
  const review = (item: ExternalInvestigationResult) =>
    navigation.navigate(
      RouteNames.HEALTH_PROFILE_REVIEW_PARAMETERS_SCREEN,
      { ...reviewOf({ assets }, item), customer },
      { pop: false },
    )

  // Only the chosen tab is mounted, so a switch discards the other one, including its scroll
  // position.
  return (
    <View style={styles.screen}>
      <TitleBar title="Lab Report" isCentred onPressBack={navigation.goBack} ground={Colors.grey05} />
      <View style={styles.tabs}>
        <SlidingTabs tabs={TABS} active={tab} onChange={setTab} />
      </View>
      {tab === 'PDF' ? (
        <ViewReportAssets assets={assets} />
      ) : (
        <FlashList
          data={values ?? []}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => <KezCardWithoutGraph item={item} goToReviewScreen={review} />}
          ListHeaderComponent={
            <View style={styles.head}>
              <NoticeBox look="done" text={summaryOf(values ?? [])} picture={<CompletedReport />} />
            </View>
          }
          ListFooterComponent={<Disclaimer />}
          maintainVisibleContentPosition={{ disabled: true }}
          {...listScroller}
          contentContainerStyle={styles.list}
        />
      )}
    </View>
  )
}

/**
 * Three values of which two are synced give "We have extracted 3 parameters from this report and
 * synced 2 of them to your health profile."
 */
function summaryOf(values: ExternalInvestigationResult[]): string {
  const synced = values.filter(value => value.is_synced_to_health_profile).length
  const count = values.length
  // "it" is right for a single value because this part is used only if `synced` is above zero, and
  // then that one value is the synced one.
  const addition = ` and synced ${count === 1 ? 'it' : `${synced} of them`} to your health profile`
  const extracted = `We have extracted ${count} ${pluralize('parameter', count)} from this report`
  // With nothing synced, the sentence ends after "this report".
  return `${extracted}${synced > 0 ? addition : ''}.`
}

/**
 * The footer of the list, so it stands below the last value, and also shows when there are no
 * values.
 */
const Disclaimer = () => (
  <View style={styles.disclaimer}>
    <WarningIcon />
    <Text style={styles.disclaimerText}>
      <Text style={styles.underlined}>Disclaimer</Text>
      {': Values extracted from raw PDFs/Images may have errors.'}
    </Text>
  </View>
)

/**
 * The space below the list lets the disclaimer scroll well clear of the bottom edge.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.grey05 },
  tabs: { paddingHorizontal: 20, paddingBottom: 16 },
  list: { paddingHorizontal: 20, paddingBottom: 100 },
  head: { marginBottom: 20 },
  disclaimer: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  disclaimerText: { maxWidth: '80%', fontSize: 12, lineHeight: 18, color: Colors.grey80 },
  underlined: { fontFamily: Fonts.montserratSemiBold, textDecorationLine: 'underline' },
})
