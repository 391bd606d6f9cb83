import type { BottomSheetFlatList, BottomSheetScrollView } from '@gorhom/bottom-sheet'
import { createElement, type ComponentProps } from 'react'
import { StyleSheet, View, type ViewProps } from 'react-native'
import { loadedSheets } from '@/ui/sheets/sheetLibrary'

/**
 * Content that doesn't scroll. In a sheet of fixed height it fills the sheet, and lists in it get the rest of the room.
 * Put it around a list in place of `flex: 1`: on phones that doesn't shrink if the content gives the sheet its height.
 */
export const BottomSheetViewComponent = ({ style, ...others }: ViewProps) => (
  <View {...others} style={[styles.view, style]} />
)

// Lists and scroll views that share the finger with their sheet. An ordinary list would fight with the sheet over it.

export const SheetScrollView = (props: ComponentProps<typeof BottomSheetScrollView>) =>
  createElement(loadedSheets().BottomSheetScrollView, props)

export const SheetFlatList = ((props: ComponentProps<typeof BottomSheetFlatList>) =>
  createElement(loadedSheets().BottomSheetFlatList, props)) as typeof BottomSheetFlatList

const styles = StyleSheet.create({ view: { flexGrow: 1, flexShrink: 1 } })
