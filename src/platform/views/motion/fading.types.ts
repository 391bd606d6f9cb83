import type { ViewProps } from 'react-native'

/** A view that fades in when it is first drawn, and on phones out again when it is removed. */
export type FadingProps = ViewProps & {
  /** The view goes without fading out. Fading would keep everything around it until the end, even a whole dialog. */
  leavesAtOnce?: boolean
}
