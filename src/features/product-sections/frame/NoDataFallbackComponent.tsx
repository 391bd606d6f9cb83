import { StyleSheet, View } from 'react-native'
import { V } from '@/ui/scale'

/**
 * The space after each row of a page. It must be the section's sibling in one box: no box is less than 0 high,
 * so only there can an empty section take it back.
 */
export const SECTION_GAP = V(36)

/** What a section draws that has nothing to show. It takes no room, its gap included. */
export const NoDataFallbackComponent = () => <View style={styles.takeBackGap} />

const styles = StyleSheet.create({ takeBackGap: { marginBottom: -SECTION_GAP } })
