import { Fragment, useEffect, useState, type ReactNode } from 'react'
import { Animated, StyleSheet, useWindowDimensions } from 'react-native'
import { accessibility } from '@/platform/device/input/accessibility'
import { nativeDriver } from '@/platform/views/motion/nativeDriver'
import { startInsets } from '@/platform/views/safeArea'
import { DoubleTapShield } from '@/ui/dialogs/DoubleTapShield'
import { ErrorBoundary } from '@/ui/failures/ErrorBoundary'
import { useBottomBarHeight } from '@/ui/messages/bottomBar'

const SLIDE_MS = 220
const SLIDE_DISTANCE = 80
export const GAP = 12
/** If a bar or sheet leaves less room than this above it, the message comes from the upper edge. */
const MESSAGE_ROOM = 100

type SlidingMessageProps<Message> = {
  /** The message to show now, if any. An old message stays in view while it slides out. */
  message?: Message
  edgeOf: (message: Message) => 'top' | 'bottom'
  textOf: (message: Message) => string
  /** The height that another message takes up at the lower edge. */
  taken?: number
  children: (message: Message) => ReactNode
}

/** Slides a message in over the whole app, from the upper or lower edge, and lets screen readers read it. */
export function SlidingMessage<Message>(props: SlidingMessageProps<Message>) {
  return (
    <ErrorBoundary place="Message" resetKey={props.message}>
      <Slide {...props} />
    </ErrorBoundary>
  )
}

function Slide<Message>({ message, edgeOf, textOf, taken = 0, children }: SlidingMessageProps<Message>) {
  const [drawn, setDrawn] = useState(message)
  const [turn, setTurn] = useState(1)
  if (message !== undefined && message !== drawn) {
    setDrawn(message)
    setTurn(turn + 1)
  }
  const isShown = message !== undefined
  const [progress] = useState(() => new Animated.Value(0))
  // While a message slides in, it crosses the screen's bar. It must not take a press on that bar's button.
  const [hasArrived, setArrived] = useState(false)

  useEffect(() => {
    const slide = Animated.timing(progress, {
      toValue: isShown ? 1 : 0,
      duration: SLIDE_MS,
      ...nativeDriver,
    })
    slide.start(({ finished }) => {
      if (!finished) return
      if (isShown) setArrived(true)
      else setDrawn(undefined)
    })
    return () => {
      slide.stop()
      setArrived(false)
    }
  }, [isShown, progress])

  const { height: windowHeight } = useWindowDimensions()
  const bottomBarHeight = useBottomBarHeight()
  const text = message && textOf(message)
  useEffect(() => {
    if (text) accessibility.announce(text)
  }, [message, text])

  if (drawn === undefined) return null
  // Messages lie over everything, even over the view that measures the safe area. So this uses the insets from the
  // app's start.
  const hasRoom = bottomBarHeight <= windowHeight - startInsets.top - MESSAGE_ROOM
  const edge = hasRoom ? edgeOf(drawn) : 'top'
  const covered = edge === 'top' ? startInsets.top : Math.max(startInsets.bottom, bottomBarHeight) + taken
  const away = edge === 'top' ? -SLIDE_DISTANCE : SLIDE_DISTANCE
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [away, 0] })
  return (
    <Animated.View
      role="alert"
      pointerEvents={isShown && hasArrived ? 'box-none' : 'none'}
      style={[styles.area, { [edge]: covered + GAP, opacity: progress, transform: [{ translateY }] }]}
    >
      {/* A press or a double tap on the last message must not close the next one, which nobody has read yet. */}
      <Fragment key={turn}>
        {children(drawn)}
        <DoubleTapShield />
      </Fragment>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  area: { position: 'absolute', left: 0, right: 0, zIndex: 1, alignItems: 'center' },
})
