import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { lazyComponent } from '@/ui/loading/lazyComponent'
import { LoadingFallback } from '@/ui/loading/LoadingFallback'

type ImportScreen<Props extends object> = () => Promise<ComponentType<Props>>

/** A screen whose code is fetched before the customer needs it. If the code isn't there yet, an empty screen shows. */
export const loadedAhead = <Props extends object>(
  importScreen: ImportScreen<Props>,
  backgroundColor: string = Colors.white,
) => lazyComponent(importScreen, () => <View style={[styles.blank, { backgroundColor }]} />)

/** A screen that few customers open. Its code is fetched at the first opening, and the loading dots show meanwhile. */
export const loadedOnFirstUse = <Props extends object>(importScreen: ImportScreen<Props>) =>
  lazyComponent(importScreen, LoadingFallback)

const styles = StyleSheet.create({ blank: { flex: 1 } })
