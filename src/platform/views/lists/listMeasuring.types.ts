import type { ReactElement } from 'react'
import type { CellRendererProps } from 'react-native'
import type { ListScroller } from './listScroller.types'

/** To spread into a vertical list that must know which of its rows are in view while they change their heights. */
export type ListMeasuring = ListScroller & {
  CellRendererComponent?: <Row>(cell: CellRendererProps<Row>) => ReactElement
}
