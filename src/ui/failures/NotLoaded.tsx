import { StyleSheet, View } from 'react-native'
import type { Missing } from '@/core/useLoad'
import { Loader } from '@/ui/basics/Loader'
import { SectionFailed } from '@/ui/failures/SectionFailed'
import { H, V } from '@/ui/scale'

type NotLoadedProps = Missing & { what: 'family' | 'doctors' | 'addresses' }

/** Shown in place of rows that haven't come. The list around it has margins of its own. */
export const NotLoaded = ({ what, onRetry }: NotLoadedProps) => (
  <View style={styles.place}>
    {onRetry ? (
      <SectionFailed text={`We couldn’t load your ${what}.`} onRetry={onRetry} />
    ) : (
      <Loader style={styles.loader} />
    )}
  </View>
)

const styles = StyleSheet.create({
  place: { marginHorizontal: -H(16), marginVertical: V(12) },
  loader: { height: 'auto' },
})
