import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { readApiError } from '@/core/http/apiError'
import { lastWords } from '@/core/messages/messageStore'
import type { ScreenProps } from '@/core/navigation/routes'
import { exchangeScreens, type NewScreen } from '@/core/navigation/stackChanges'
import { isRecord } from '@/core/plainObjects'
import { untilLogout } from '@/core/store/session'
import {
  findUploadedReport,
  photosOf,
  uploadNewReport,
  withoutNotice,
} from '@/features/health-uploads/report-upload/reportScreens'
import { tellFailure } from '@/features/health-uploads/uploadEnds'
import { AnimationPlayer } from '@/platform/views/motion/animationPlayer'
import { analysingAnimation } from '@/ui/animations/analysingAnimation'
import { Colors } from '@/ui/kit/colors'
import { SafeArea } from '@/ui/SafeArea'

/** Removes the message about the last failure. The next report calls this when it begins. */
let withdrawFailure: (() => void) | undefined

/** The customer waits here while a report is uploaded, or while the app asks if an uploaded report has been read. */
export function UploadLoadingScreen({ route: { key, params } }: ScreenProps<'HealthProfileLoadingScreen'>) {
  useEffect(() => {
    // In the meantime, a link may open another report on this screen. Then only that report leads on.
    let isWanted = true
    withdrawFailure?.()
    const { report_id } = params
    const leaveFor = (next?: NewScreen) =>
      isWanted &&
      exchangeScreens(key, below => {
        if (!next) return below
        return [...(report_id ? withoutNotice(below, report_id) : below), next]
      })
    const work = report_id ? findUploadedReport(params) : uploadNewReport(params)
    untilLogout(work).then(leaveFor, error => {
      const photos = report_id ? undefined : photosOf(params)
      tellFailure(key, (!report_id && refusalOf(error)) || FAILED, photos)
      withdrawFailure = lastWords()
      leaveFor(photos)
    })
    return () => {
      isWanted = false
    }
  }, [key, params])

  return (
    <SafeArea style={styles.screen}>
      <View role="progressbar" aria-label="Loading the report">
        <AnimationPlayer document={analysingAnimation} loop style={styles.animation} />
      </View>
    </SafeArea>
  )
}

const FAILED = 'Something went wrong, please try again'

/** The company's reason for refusing a file. */
function refusalOf(caught: unknown): string | undefined {
  const { message } = readApiError(caught)
  const said = isRecord(message) ? message.error : undefined
  return typeof said === 'string' && said ? said : undefined
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.white },
  animation: { width: 320, height: 320 },
})
