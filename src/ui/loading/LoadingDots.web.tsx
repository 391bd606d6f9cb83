import { useEffect, useEffectEvent, useLayoutEffect, useRef, type CSSProperties } from 'react'
import { View } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import type { DotsLook, LoadingDotsProps } from '@/ui/loading/LoadingDots.types'

declare global {
  interface Window {
    /** The time at which the page itself showed its first dots, by the clock of performance.now(). */
    loadingStartedAt?: number
  }
}

const CYCLE_MS = 40_000 / 29.97
/**
 * Drawing the screen after the dots takes this long. The dots still move meanwhile, and are at rest when the screen
 * shows.
 */
const DRAWING_MS = 50
const startedAt = window.loadingStartedAt ?? performance.now()

type Look = { colors: string[]; size: number; step: number; rim?: string }

/** The same dots as in the phones' documents. Sizes are percentages of the box. */
const LOOKS: Record<DotsLook, Look> = {
  page: {
    colors: [Colors.orange60, Colors.orange80, Colors.orange100, Colors.orange80, Colors.orange60],
    size: 8.6,
    step: 14.84,
  },
  orange: {
    colors: [Colors.orange100, Colors.orange100, Colors.orange100],
    size: 12.5,
    step: 21.9,
    rim: Colors.white,
  },
  white: {
    colors: [Colors.white, Colors.white, Colors.white],
    size: 12.5,
    step: 21.9,
    rim: Colors.orange100,
  },
}

/** The browser moves these dots by itself. So they needn't wait for a player, and don't stop while the app is busy. */
export function LoadingDots({ look = 'page', loop = true, style, onFinish }: LoadingDotsProps) {
  const box = useRef<HTMLDivElement>(null)
  const { colors, size, step, rim } = LOOKS[look]
  const finish = useEffectEvent(() => onFinish?.())

  useLayoutEffect(() => {
    document.getElementById('first-dots')?.remove()
    // All dots use the start time of the first ones. So the next loader goes on where the last one was.
    for (const motion of box.current?.getAnimations({ subtree: true }) ?? []) motion.startTime = startedAt
  }, [])

  useEffect(() => {
    if (loop) return
    const shownFor = performance.now() + DRAWING_MS - startedAt
    const cycleEnd = setTimeout(finish, CYCLE_MS - (shownFor % CYCLE_MS))
    return () => clearTimeout(cycleEnd)
  }, [loop])

  return (
    <View style={style}>
      <div ref={box} className="dots">
        {colors.map((color, index) => {
          const left = 50 + (index - (colors.length - 1) / 2) * step
          const dot = {
            '--index': index,
            left: `${left}%`,
            width: `${size}%`,
            background: color,
            boxShadow: rim && `0 0 0 1px ${rim}`,
          }
          return <i key={index} style={dot as CSSProperties} />
        })}
      </div>
    </View>
  )
}
