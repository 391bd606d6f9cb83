import BottomSheet, {
  BottomSheetScrollView as ScrollView,
  BottomSheetTextInput,
  useBottomSheetInternal,
} from '@gorhom/bottom-sheet'
import {
  useEffect,
  useRef,
  useState,
  type ComponentProps,
  type ComponentRef,
  type ComponentType,
} from 'react'
import { StyleSheet, TextInput, useWindowDimensions, View, type TextInputProps } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { accessibility } from '@/platform/device/input/accessibility'
import { keyboard } from '@/platform/device/input/keyboard/keyboard'
import { SheetTextInput } from '@/ui/basics/SheetTextInput'
import { DoubleTapShield } from '@/ui/dialogs/DoubleTapShield'
import { Colors } from '@/ui/kit/colors'
import { useBottomBar } from '@/ui/messages/bottomBar'
import { onlyUpAndDown } from '@/ui/sheets/live/sheetFinger'
import { Backdrop, Background, Footer, Frame, Handle, colorOf } from '@/ui/sheets/live/sheetFrame'
import { SheetGauge, type Readings } from '@/ui/sheets/live/SheetGauge'
import { contentLimit, restingHeights, type SheetMeasures } from '@/ui/sheets/live/sheetHeights'
import { useUnchanged } from '@/ui/sheets/live/useUnchanged'
import type { LiveSheetProps } from '@/ui/sheets/sheet.types'
import { useStage } from '@/ui/sheets/sheetControl'

export { BottomSheetFlatList } from '@gorhom/bottom-sheet'
export { LivePageSheet } from '@/ui/sheets/live/LivePageSheet'

/**
 * The library keeps the offset of a list that has gone, and believes that a finger still scrolls it. Then nothing could
 * pull the sheet down.
 */
export function BottomSheetScrollView(props: ComponentProps<typeof ScrollView>) {
  const { animatedScrollableState } = useBottomSheetInternal()
  useEffect(
    () => () => animatedScrollableState.set(state => ({ ...state, contentOffsetY: 0 })),
    [animatedScrollableState],
  )
  return <ScrollView {...props} />
}

// The library's field asks which field has the focus. In browsers nobody can tell, and there is no keyboard to follow.
const Field = (
  'currentlyFocusedInput' in TextInput.State ? BottomSheetTextInput : TextInput
) as ComponentType<TextInputProps>

/**
 * The sheet, moved by the library. Only `sheetLibrary` may import this file.
 *
 * This file calculates the sheet's heights itself. The library would use the size of the list or view that reported
 * last, and would wait for ever if the content has neither.
 */
export function LiveSheet({
  control,
  isInReach,
  children,
  name,
  accessibilityLabel,
  isClosable,
  dimmedFrom,
  title,
  footerComponent: footer,
  snapPoints,
  enableDynamicSizing,
  maxDynamicContentSize,
  hasPlainBackdrop,
  onAnimate,
  onChange,
  ...settings
}: LiveSheetProps) {
  // The React Compiler remembers the settings only if they are taken from the props in one step and read above the
  // hooks. Otherwise each measure would draw the library's sheet again.
  const color = colorOf(settings)
  const fitsContent = !snapPoints || enableDynamicSizing === true

  const { top } = useSafeAreaInsets()
  const [readings, setReadings] = useState<Readings>()
  const [content, setContent] = useState<number>()
  const measures = useMeasures(readings, Boolean(footer))
  const isMeasured = !fitsContent || content !== undefined
  const heights = useUnchanged(restingHeights(measures, snapPoints, fitsContent ? (content ?? 0) : undefined))
  const highest = heights.length - 1

  const library = useRef<ComponentRef<typeof BottomSheet>>(null)
  const [firstPosition] = useState(control.position)
  const lastPosition = useRef(highest)
  useEffect(() => {
    lastPosition.current = highest
  }, [highest])
  useEffect(() => control.detach, [control])
  const mover = {
    moveTo: (position: number) => library.current?.snapToIndex(Math.min(position, lastPosition.current)),
    leave: () => library.current?.close(),
  }
  // The library ignores orders until it has measured everything. Its first movement tells that it has. But a movement
  // may end before we hear of it, on a busy phone or on one without animations. Then the library reports only the end.
  const attach = () => control.attach(mover, firstPosition)

  const [height, setHeight] = useState(0)
  useBottomBar(height, isInReach)
  const isOpen = useStage(control) === 'open'
  const area = useRef<View>(null)
  useEffect(() => {
    if (isInReach && area.current) accessibility.moveFocusTo(area.current)
  }, [isInReach])

  // The sheet makes room for the keyboard by itself, so the screen behind must not move.
  useEffect(() => (isInReach ? keyboard.holdScreen() : undefined), [isInReach])

  const close = isClosable && !hasPlainBackdrop ? control.close : undefined
  const frame = { dimmedFrom, title, footer, color, close }
  return (
    <>
      <View
        ref={area}
        // Otherwise phones make no native view here. It would have no name, couldn't get the focus, and the escape
        // gesture wouldn't work.
        collapsable={false}
        testID={name}
        role="dialog"
        aria-label={accessibilityLabel}
        aria-modal={isInReach}
        tabIndex={-1}
        onAccessibilityEscape={isClosable ? control.close : undefined}
        style={styles.area}
      >
        <Frame value={frame}>
          <BottomSheet
            backdropComponent={Backdrop}
            backgroundComponent={Background}
            handleComponent={isClosable ? Handle : null}
            handleIndicatorStyle={styles.handleIndicator}
            footerComponent={footer ? Footer : undefined}
            topInset={top}
            keyboardBlurBehavior="restore"
            // Otherwise the library tells screen readers that the sheet is a slider.
            accessible={false}
            accessibilityRole={null}
            accessibilityLabel={null}
            {...onlyUpAndDown}
            {...settings}
            ref={library}
            index={Math.min(firstPosition, highest)}
            snapPoints={isMeasured ? heights : undefined}
            // Only this makes the library wait until the sheet is measured.
            enableDynamicSizing={!isMeasured}
            onAnimate={(...movement) => {
              attach()
              onAnimate?.(...movement)
            }}
            onChange={(position, ...others) => {
              if (position >= 0) {
                attach()
                control.arrived()
              }
              onChange?.(position, ...others)
            }}
            onClose={control.closed}
          >
            <SheetGauge onReadings={setReadings} onHeight={setHeight} />
            <SheetTextInput value={Field}>
              {fitsContent ? (
                <View
                  style={[styles.fitting, { maxHeight: contentLimit(measures, maxDynamicContentSize) }]}
                  onLayout={({ nativeEvent }) => setContent(nativeEvent.layout.height)}
                >
                  {children}
                </View>
              ) : (
                <View style={[styles.filling, { marginBottom: measures.foot }]}>{children}</View>
              )}
            </SheetTextInput>
          </BottomSheet>
        </Frame>
      </View>
      {/* The shield stands outside the sheet, so that none of the sheet's content can lie above it. */}
      {isOpen && <DoubleTapShield />}
    </>
  )
}

function useMeasures(readings: Readings | undefined, hasFooter: boolean): SheetMeasures {
  const { top, bottom } = useSafeAreaInsets()
  const { height } = useWindowDimensions()
  const { room = 0, handle = 0, footer = 0, keyboard = 0 } = readings ?? {}
  return {
    room: room > 0 ? room : height - top,
    handle: Math.max(handle, 0),
    foot: hasFooter ? Math.max(footer, bottom) : bottom,
    lowerBar: bottom,
    keyboard,
  }
}

const styles = StyleSheet.create({
  area: { position: 'absolute', inset: 0, outlineWidth: 0 },
  // Positioned absolutely, so that the content's height doesn't depend on the sheet's.
  fitting: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
  filling: { flex: 1 },
  handleIndicator: { width: 32, height: 4, borderRadius: 2, backgroundColor: Colors.grey20 },
})
