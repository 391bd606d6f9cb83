import type { BottomSheetFlatList, BottomSheetScrollView } from '@gorhom/bottom-sheet'
import { createElement, type ComponentProps } from 'react'
import { StyleSheet, View, type ViewProps } from 'react-native'
import { loadedSheets } from '@/ui/sheets/sheetLibrary'

/**
 * Content that doesn't scroll. It fills a sheet of fixed height, and lists in it get the room that is left. Around a
 * list it takes the place of `flex: 1`, which on phones doesn't shrink in a sheet that is as high as its content.
 */
export const BottomSheetViewComponent = ({ style, ...others }: ViewProps) => (
  <View {...others} style={[styles.view, style]} />
)

// Lists and scroll views that share the finger with the sheet they stand in. An ordinary one would fight over it.

export const SheetScrollView = (props: ComponentProps<typeof BottomSheetScrollView>) =>
  createElement(loadedSheets().BottomSheetScrollView, props)

export const SheetFlatList = ((props: ComponentProps<typeof BottomSheetFlatList>) =>
  createElement(loadedSheets().BottomSheetFlatList, props)) as typeof BottomSheetFlatList

const styles = StyleSheet.create({ view: { flexGrow: 1, flexShrink: 1 } })
