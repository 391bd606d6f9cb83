/*
 * Breaks a section and a page on demand to show what their error boundaries put in place. A press
 * makes the child throw, the boundary around it renders its fallback, and the fallback's retry
 * comes from that boundary.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { ErrorBoundary } from '@/ui/failures/ErrorBoundary'
import { PageFailed } from '@/ui/failures/PageFailed'
import { SectionFailed } from '@/ui/failures/SectionFailed'
import { Openers } from '@/ui/gallery/shells/Openers'

export const Failures = () => (
  <View style={styles.examples}>
    <ErrorBoundary place="Section" fallback={retry => <SectionFailed onRetry={retry} />}>
      <Fragile name="Break a section" />
    </ErrorBoundary>
    <ErrorBoundary
      place="Page"
      fallback={retry => (
        <View style={styles.page}>
          <PageFailed hasCrashed onRetry={retry} onBack={() => toastAlertMessage('A screen goes back now')} />
        </View>
      )}
    >
      <Fragile name="Break a page" />
    </ErrorBoundary>
  </View>
)

/**
 * Throws while rendering and not in the press handler, because React error boundaries don't catch
 * errors from event handlers.
 */
function Fragile({ name }: { name: string }) {
  // React drops this state together with the failed subtree, so a fresh mount starts unbroken.
  const [isBroken, setBroken] = useState(false)
  if (isBroken) throw new Error('Broken on purpose')
  return <Openers open={{ [name]: () => setBroken(true) }} />
}

const styles = StyleSheet.create({ examples: { gap: 12 }, page: { minHeight: 480 } })
