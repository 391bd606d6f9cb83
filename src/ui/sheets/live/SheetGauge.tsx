import { KEYBOARD_STATUS, useBottomSheetInternal } from '@gorhom/bottom-sheet'
import { useAnimatedReaction } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'

/** In points, as the library has measured them. Values below 0 aren't measured yet. */
export type Readings = { room: number; handle: number; footer: number; keyboard: number }

const { SHOWN } = KEYBOARD_STATUS

type SheetGaugeProps = {
  onReadings: (readings: Readings) => void
  /** Called when the sheet starts to move to this height. */
  onHeight: (height: number) => void
}

/** Draws nothing. It stands inside a sheet, and reads values that the library doesn't report. */
export function SheetGauge({ onReadings, onHeight }: SheetGaugeProps) {
  const {
    animatedLayoutState: layout,
    animatedKeyboardState: keyboard,
    animatedAnimationState: movement,
  } = useBottomSheetInternal()

  useAnimatedReaction(
    (): Readings => ({
      room: layout.get().containerHeight,
      handle: layout.get().handleHeight,
      footer: layout.get().footerHeight,
      // The library keeps the height even after the keyboard has gone.
      keyboard: keyboard.get().status === SHOWN ? keyboard.get().heightWithinContainer : 0,
    }),
    (now, before) => {
      if (JSON.stringify(now) !== JSON.stringify(before)) scheduleOnRN(onReadings, now)
    },
  )

  useAnimatedReaction(
    () => movement.get().nextPosition,
    (goal, before) => {
      if (goal !== undefined && goal !== before) scheduleOnRN(onHeight, layout.get().containerHeight - goal)
    },
  )
  return null
}
