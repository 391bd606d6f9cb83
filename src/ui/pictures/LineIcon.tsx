import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Svg } from 'react-native-svg'
import { DRAWING_GROWTH } from '@/ui/scale'

export type IconProps = { size?: number; color?: string }

/** The frame of all line icons: a grid of 24 points, one weight of line, round ends. */
export function LineIcon({ size = 24, color = '#3c3c3c', children }: IconProps & { children: ReactNode }) {
  return (
    <Svg
      width={size * DRAWING_GROWTH}
      height={size * DRAWING_GROWTH}
      viewBox="0 0 24 24"
      fill="none"
      stroke={color}
      strokeWidth={1.75}
      strokeLinecap="round"
      strokeLinejoin="round"
      style={styles.icon}
    >
      {children}
    </Svg>
  )
}

// A browser would have it give way to a long text beside it.
const styles = StyleSheet.create({ icon: { flexShrink: 0 } })
