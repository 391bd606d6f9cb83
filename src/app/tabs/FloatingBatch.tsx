import { StyleSheet } from 'react-native'
import { NewBadge } from '@/app/tabs/pictures/NewBadge'
import { Rising } from '@/app/tabs/profileMotion'
import { system } from '@/platform/device/system'

const OFFSETS = {
  start: 10,
  end: -10,
  ...(system.os === 'ios' ? { high: -42, settled: -28 } : { high: -52, settled: -30 }),
}

/** The word "new", which comes out of the icon again and again. */
export const FloatingBatch = () => (
  <Rising offsets={OFFSETS} style={styles.place}>
    <NewBadge />
  </Rising>
)

const styles = StyleSheet.create({ place: { position: 'absolute', alignSelf: 'center' } })
