import BottomSheet, { BottomSheetTextInput } from '@gorhom/bottom-sheet'
import { useEffect, useRef, type ComponentRef, type ComponentType } from 'react'
import { StyleSheet, type TextInputProps, type View } from 'react-native'
import { accessibility } from '@/platform/accessibility'
import { Unreachable } from '@/platform/unreachable'
import { SheetTextInput } from '@/ui/basics/SheetTextInput'
import type { SheetBodyProps } from '@/ui/sheets/Sheet'
import { Backdrop, Background, Footer, Frame, Handle } from '@/ui/sheets/sheetFrame'

// Bundles load at the start what two lazy files share. So all that moves by these libraries comes through this one.
export { BottomSheetFlatList, BottomSheetScrollView, BottomSheetView } from '@gorhom/bottom-sheet'
export { BlurredBackdrop } from '@/ui/sheets/BlurredBackdrop'

type LiveSheetProps = SheetBodyProps & { isOpen: boolean }

/** The sheet as the library moves it. Only `sheetLibrary` may import this file. */
export function LiveSheet({ control, isOpen, onAnimate, children, ...sheet }: LiveSheetProps) {
  const { isClosable, dimmedFrom, title, footer, ...settings } = sheet
  const mover = useRef<ComponentRef<typeof BottomSheet>>(null)
  const area = useRef<View>(null)
  useEffect(() => control.detach, [control])
  useEffect(() => {
    if (isOpen && area.current) accessibility.moveFocusTo(area.current)
  }, [isOpen])

  return (
    <Frame value={{ isClosable, dimmedFrom, title, footer }}>
      <Unreachable
        ref={area}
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
          ref={mover}
          onClose={control.closed}
          onAnimate={(...movement) => {
            // The library drops orders until it has measured everything, which its first movement tells.
            if (mover.current) control.attach(mover.current)
            onAnimate?.(...movement)
          }}
        >
          <SheetTextInput value={BottomSheetTextInput as ComponentType<TextInputProps>}>
            {children}
          </SheetTextInput>
        </BottomSheet>
      </Unreachable>
    </Frame>
  )
}

const styles = StyleSheet.create({
  area: { position: 'absolute', inset: 0, outlineWidth: 0 },
  handleIndicator: { width: 32, height: 4, borderRadius: 2, backgroundColor: '#d8d8d8' },
})
