import { StyleSheet } from 'react-native'
import { V } from '@/ui/scale'

/** A carousel shows this many products. The others are behind its VIEW ALL slide. */
export const SHOWN_CARDS = 6

/** A tinted section needs room between its edge and its content. */
export const backgroundOf = (noBackGround?: boolean) => ({
  noBackGround,
  extraStylesParentContainer: noBackGround ? undefined : styles.tinted,
})

const styles = StyleSheet.create({ tinted: { paddingVertical: V(36) } })
