import BottomSheet, { BottomSheetTextInput } from '@gorhom/bottom-sheet'
import { useEffect, useMemo, useRef, useState, type ComponentRef, type ComponentType } from 'react'
import { StyleSheet, TextInput, useWindowDimensions, type TextInputProps, type View } from 'react-native'
import { accessibility } from '@/platform/device/input/accessibility'
import { Unreachable } from '@/platform/views/unreachable'
import { SheetTextInput } from '@/ui/basics/SheetTextInput'
import { Colors } from '@/ui/kit/colors'
import { useBottomBar } from '@/ui/messages/bottomBar'
import type { SheetBodyProps } from '@/ui/sheets/Sheet'
import { Backdrop, Background, Footer, Frame, Handle } from '@/ui/sheets/sheetFrame'

export { BottomSheetFlatList, BottomSheetScrollView, BottomSheetView } from '@gorhom/bottom-sheet'

// The library's field asks which field has the focus. Browsers' fields can't tell, and have no keyboard to follow.
const Field = (
  'currentlyFocusedInput' in TextInput.State ? BottomSheetTextInput : TextInput
) as ComponentType<TextInputProps>

type LiveSheetProps = SheetBodyProps & { isOpen: boolean }

/** The sheet as the library moves it. Only `sheetLibrary` may import this file. */
export function LiveSheet({ control, isOpen, onAnimate, children, ...sheet }: LiveSheetProps) {
  const { name, isClosable, dimmedFrom, title, footer, ...settings } = sheet
  const mover = useRef<ComponentRef<typeof BottomSheet>>(null)
  const area = useRef<View>(null)
  const { height: windowHeight } = useWindowDimensions()
  const [upperEdge, setUpperEdge] = useState(windowHeight)
  useBottomBar(windowHeight - upperEdge, isOpen)
  useEffect(() => control.detach, [control])
  useEffect(() => {
    if (isOpen && area.current) accessibility.moveFocusTo(area.current)
  }, [isOpen])

  return (
    <Frame value={{ isClosable, dimmedFrom, title, footer }}>
      <Unreachable
        ref={area}
        testID={name}
        when={!isOpen}
        role="dialog"
        aria-modal
        accessibilityViewIsModal={isOpen}
        tabIndex={-1}
        pointerEvents="box-none"
        style={[styles.area, { zIndex: StyleSheet.flatten(settings.containerStyle)?.zIndex }]}
      >
        <BottomSheet
          backdropComponent={Backdrop}
          backgroundComponent={Background}
          handleComponent={isClosable ? Handle : null}
          handleIndicatorStyle={styles.handleIndicator}
          footerComponent={footer ? Footer : undefined}
          accessible={false}
          {...settings}
          snapPoints={useUnchanged(settings.snapPoints)}
          ref={mover}
          onClose={control.closed}
          onAnimate={(...movement) => {
            // The library drops orders until it has measured everything, which its first movement tells.
            if (mover.current) control.attach(mover.current)
            const [, , , goal] = movement
            setUpperEdge(goal + (settings.topInset ?? 0))
            onAnimate?.(...movement)
          }}
        >
          <SheetTextInput value={Field}>{children}</SheetTextInput>
        </BottomSheet>
      </Unreachable>
    </Frame>
  )
}

/** A new list, even of the same heights, would send a sheet that is still opening back to its first position. */
function useUnchanged(heights: SheetBodyProps['snapPoints']): SheetBodyProps['snapPoints'] {
  const text = JSON.stringify(heights)
  return useMemo(() => text && JSON.parse(text), [text])
}

const styles = StyleSheet.create({
  area: { position: 'absolute', inset: 0, outlineWidth: 0 },
  handleIndicator: { width: 32, height: 4, borderRadius: 2, backgroundColor: Colors.grey20 },
})
