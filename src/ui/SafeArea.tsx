import { createContext, use, type ReactNode } from 'react'
import type { ViewProps } from 'react-native'
import { SafeAreaView, useSafeAreaInsets, type Edge } from 'react-native-safe-area-context'

const ALL_EDGES: readonly Edge[] = ['top', 'right', 'bottom', 'left']

const ClearedEdges = createContext<readonly Edge[]>([])

/**
 * Keeps its content clear of the system's bars. The kit's bars inside then leave no extra room. A `Modal` needs a
 * `SafeArea` of its own.
 */
export const SafeArea = ({ edges = ALL_EDGES, ...view }: ViewProps & { edges?: readonly Edge[] }) => (
  <ClearedEdges value={edges}>
    <SafeAreaView edges={edges} {...view} />
  </ClearedEdges>
)

/** For content that keeps clear of the system's bars by itself. The kit's bars inside then leave no extra room. */
export const AlreadySafe = ({ children }: { children: ReactNode }) => (
  <ClearedEdges value={ALL_EDGES}>{children}</ClearedEdges>
)

/** The room that a bar at this edge must leave for the system's bar. Inside a `SafeArea` it is 0. */
export function useEdgeInset(edge: Edge): number {
  const insets = useSafeAreaInsets()
  return use(ClearedEdges).includes(edge) ? 0 : insets[edge]
}
