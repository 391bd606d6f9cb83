/*
 * Shows the version that `useAppVersion` gives as one small centred line. While it is still
 * loading nothing is rendered, so the line appears only with its text.
 */
import { StyleSheet } from 'react-native'
import { useAppVersion } from '@/core/update/over-the-air/useAppVersion'
import { Colors } from '@/ui/kit/colors'
import { AppText } from '@/ui/text/AppText'

/** The running version, which support asks customers for. */
export function AppVersion() {
  const { appVersion, isVersionLoading } = useAppVersion()
  return isVersionLoading ? null : <AppText style={styles.line}>{appVersion}</AppText>
}

const styles = StyleSheet.create({
  line: { fontSize: 12, lineHeight: 18, color: Colors.slate, textAlign: 'center' },
})
