import BottomSheet from '@gorhom/bottom-sheet'
import { createContext, use, useImperativeHandle, useRef, type ComponentRef, type ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { onlyUpAndDown } from '@/ui/sheets/live/sheetFinger'
import { useExactGestures } from '@/ui/sheets/live/useExactGestures'
import { useUnchanged } from '@/ui/sheets/live/useUnchanged'
import type { PageSheetProps } from '@/ui/sheets/sheet.types'

// The library needs a component that stays the same.
const HandleContent = createContext<ReactNode>(null)
const Handle = () => use(HandleContent)

// Passed to the sheet from here: the React Compiler doesn't compile a component that mentions a hook without calling
// it.
const GESTURES = { gestureEventsHandlersHook: useExactGestures }

// In browsers, the focus can scroll hidden content into view, over the rest of the page. The library's own style would
// win over one of `StyleSheet`.
const FRAME = { overflowX: 'clip', overflowY: 'clip' } as object

/** The page's sheet, moved by the library. */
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
  // `maxHeight` limits the content. Until the library has measured the room, the content has no height, and a list
  // would draw all its rows.
  content: { flex: 1 },
})
