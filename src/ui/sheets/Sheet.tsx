import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react'
import { Keyboard } from 'react-native'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { useUpdateEffect } from '@/ui/basics/useUpdateEffect'
import { ErrorBoundary } from '@/ui/failures/ErrorBoundary'
import { AlreadySafe } from '@/ui/SafeArea'
import type { SheetProps } from '@/ui/sheets/sheet.types'
import { createSheetControl, useStage, type SheetControl } from '@/ui/sheets/sheetControl'
import { InHost } from '@/ui/sheets/SheetHost'
import { useSheetLibrary } from '@/ui/sheets/sheetLibrary'
import { useBackButton } from '@/ui/useBackButton'

/**
 * The base of `AppBottomSheet` and the two shells: a sheet at the lower edge of the app, wherever it is written. A
 * presented sheet opens only when its owner calls `present`, and its content exists only while it is up. Any other
 * sheet opens by itself, unless its `index` is below 0, and keeps its content after it has been open. Owners can use
 * the reference from the start, long before the library that moves the sheet is loaded.
 */
export function Sheet(props: SheetProps & { isPresented?: boolean }) {
  const { ref, isPresented = false, index = 0, onClose, onDismiss, onBackPress, ...sheet } = props
  const [control] = useState(() =>
    createSheetControl({
      position: Math.max(index, 0),
      startsOpen: !isPresented && index >= 0,
      keepsContent: !isPresented,
    }),
  )
  useImperativeHandle(ref, () => control, [control])
  useUpdateEffect(() => {
    control.presentAt(Math.max(index, 0))
    if (!isPresented || control.stage() === 'open') control.snapToIndex(index)
  }, [index])
  useClosing(control, () => new Set([onDismiss, onClose]).forEach(report => report?.()))

  const stage = useStage(control)
  const library = useSheetLibrary(stage === 'open', control.closed)
  const goBack = onBackPress ?? (() => sheet.isClosable && control.close())
  useBackButton(goBack, stage === 'open', { withEscape: true })
  const screen = use(NavigationContext)

  if (!library || stage === 'away') return null
  return (
    <InHost control={control} screen={screen} outlivesOwner={isPresented}>
      {isInReach => (
        <ErrorBoundary place="Sheet" fallback={() => <GivenUp control={control} />}>
          <AlreadySafe>
            <library.LiveSheet {...sheet} control={control} isInReach={isInReach} />
          </AlreadySafe>
        </ErrorBoundary>
      )}
    </InHost>
  )
}

/** If a sheet can't be drawn, it closes: the buttons that would close it may be missing. */
function GivenUp({ control }: { control: SheetControl }) {
  useEffect(() => {
    if (control.stage() === 'open') toastAlertMessage('Something went wrong. Please try again.')
    control.closed()
  }, [control])
  return null
}

/** Hides the keyboard when the sheet begins to close, and tells the owner when it has gone. */
function useClosing(control: SheetControl, onClosed: () => void) {
  const report = useEffectEvent(onClosed)
  useEffect(() => {
    let before = control.stage()
    return control.subscribe(() => {
      const left = before
      before = control.stage()
      if (left === 'open') Keyboard.dismiss()
      if ((left === 'open' || left === 'closing') && !control.isUp()) report()
    })
  }, [control])
}
