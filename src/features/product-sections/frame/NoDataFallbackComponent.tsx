import { StyleSheet, View } from 'react-native'
import { V } from '@/ui/scale'

/**
 * The space after each row of a page. It must stand beside the section in the same box. A box can't be less than 0
 * high, so an empty section can take the space back only there.
 */
export const SECTION_GAP = V(36)

/** Drawn by a section that has nothing to show. It takes no room, and takes back the gap after it. */
export const NoDataFallbackComponent = () => <View style={styles.takeBackGap} />

const styles = StyleSheet.create({ takeBackGap: { marginBottom: -SECTION_GAP } })
