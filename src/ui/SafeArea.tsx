import { createContext, use, type ReactNode } from 'react'
import type { ViewProps } from 'react-native'
import { SafeAreaView, useSafeAreaInsets, type Edge } from 'react-native-safe-area-context'

const ALL_EDGES: readonly Edge[] = ['top', 'right', 'bottom', 'left']

const ClearedEdges = createContext<readonly Edge[]>([])

/** Keeps its content clear of the system's bars; the kit's bars inside then add no room. A `Modal` needs its own. */
export const SafeArea = ({ edges = ALL_EDGES, ...view }: ViewProps & { edges?: readonly Edge[] }) => (
  <ClearedEdges value={edges}>
    <SafeAreaView edges={edges} {...view} />
  </ClearedEdges>
)

/** Wraps what keeps clear of the system's bars by itself, so that the kit's bars inside add no room. */
export const AlreadySafe = ({ children }: { children: ReactNode }) => (
  <ClearedEdges value={ALL_EDGES}>{children}</ClearedEdges>
)

/** The room that a bar at this edge of the screen must leave to the system: none inside a `SafeArea`. */
export function useEdgeInset(edge: Edge): number {
  const insets = useSafeAreaInsets()
  return use(ClearedEdges).includes(edge) ? 0 : insets[edge]
}
