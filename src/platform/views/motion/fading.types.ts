import type { ViewProps } from 'react-native'

/** A view that fades in when it is first drawn, and on phones out again when it is removed. */
export type FadingProps = ViewProps & {
  /** Without fading out, which would keep up to its end whatever the view stands in, a whole dialog too. */
  leavesAtOnce?: boolean
}
