import type { BottomSheetFlatList, BottomSheetScrollView, BottomSheetView } from '@gorhom/bottom-sheet'
import { createElement, type ComponentProps } from 'react'
import { loadedSheets } from '@/ui/sheets/sheetLibrary'

// Lists and scroll views that share the finger with the sheet they stand in. An ordinary one would fight over it.

export const SheetView = (props: ComponentProps<typeof BottomSheetView>) =>
  createElement(loadedSheets().BottomSheetView, props)

export const SheetScrollView = (props: ComponentProps<typeof BottomSheetScrollView>) =>
  createElement(loadedSheets().BottomSheetScrollView, props)

export const SheetFlatList = ((props: ComponentProps<typeof BottomSheetFlatList>) =>
  createElement(loadedSheets().BottomSheetFlatList, props)) as typeof BottomSheetFlatList
