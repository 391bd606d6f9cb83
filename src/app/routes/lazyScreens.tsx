import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { lazyComponent } from '@/ui/loading/lazyComponent'
import { LoadingFallback } from '@/ui/loading/LoadingFallback'

type ImportScreen<Props extends object> = () => Promise<ComponentType<Props>>

/** A screen whose code is fetched before anybody gets to it. Should it not be there yet, an empty screen stands in. */
export const loadedAhead = <Props extends object>(
  importScreen: ImportScreen<Props>,
  backgroundColor: string = Colors.white,
) => lazyComponent(importScreen, () => <View style={[styles.blank, { backgroundColor }]} />)

/** A screen that few customers open: the first time they see the loading dots before it. */
export const loadedOnFirstUse = <Props extends object>(importScreen: ImportScreen<Props>) =>
  lazyComponent(importScreen, LoadingFallback)

const styles = StyleSheet.create({ blank: { flex: 1 } })
