import BottomSheet from '@gorhom/bottom-sheet'
import { createContext, use, useImperativeHandle, useRef, type ComponentRef, type ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { onlyUpAndDown } from '@/ui/sheets/live/sheetFinger'
import { useExactGestures } from '@/ui/sheets/live/useExactGestures'
import { useUnchanged } from '@/ui/sheets/live/useUnchanged'
import type { PageSheetProps } from '@/ui/sheets/sheet.types'

// The library wants a component that stays the same.
const HandleContent = createContext<ReactNode>(null)
const Handle = () => use(HandleContent)

// Handed on from here, since the React Compiler passes over a component that names a hook without calling it.
const GESTURES = { gestureEventsHandlersHook: useExactGestures }

// In browsers, the focus scrolls what is merely hidden into sight, over the rest of the page. A style of `StyleSheet`
// would yield to the library's own.
const FRAME = { overflowX: 'clip', overflowY: 'clip' } as object

/** The page's sheet as the library moves it. */
export function LivePageSheet({ ref, snapPoints, handle, position, onChange, children }: PageSheetProps) {
  const { height } = useWindowDimensions()
  const library = useRef<ComponentRef<typeof BottomSheet>>(null)
  useImperativeHandle(ref, () => ({ snapToIndex: index => library.current?.snapToIndex(index) }), [])
  return (
    <HandleContent value={handle}>
      <BottomSheet
        ref={library}
        snapPoints={useUnchanged(snapPoints)}
        enableDynamicSizing={false}
        animatedPosition={position}
        onChange={onChange}
        {...GESTURES}
        handleComponent={Handle}
        backgroundComponent={null}
        containerStyle={FRAME}
        accessible={false}
        accessibilityRole={null}
        accessibilityLabel={null}
        {...onlyUpAndDown}
      >
        <View style={[styles.content, { maxHeight: height }]}>{children}</View>
      </BottomSheet>
    </HandleContent>
  )
}

const styles = StyleSheet.create({
  // Limited, since it has no height until the library has measured the room: a list would draw all its rows.
  content: { flex: 1 },
})
