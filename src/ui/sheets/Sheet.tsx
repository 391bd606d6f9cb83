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
 * What `AppBottomSheet` and the two shells are made of: a sheet at the lower edge of the app, wherever it is written. A
 * presented one waits for an order, and its content exists only while it is up. Any other opens by itself unless its
 * `index` is below 0, and keeps its content once it has been open. The reference takes orders from the start, long
 * before the library that moves it has been loaded.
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

/** A sheet that can't be drawn closes: the buttons that would close it may be among what is missing. */
function GivenUp({ control }: { control: SheetControl }) {
  useEffect(() => {
    if (control.stage() === 'open') toastAlertMessage('Something went wrong. Please try again.')
    control.closed()
  }, [control])
  return null
}

/** The keyboard goes down with the sheet; the owner is told when the sheet has gone. */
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
