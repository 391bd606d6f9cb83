import type { ReactElement } from 'react'
import type { CellRendererProps, ScrollViewProps } from 'react-native'

/** To spread into a vertical list that must know which of its rows are in view while they change their heights. */
export type ListMeasuring = {
  CellRendererComponent?: <Row>(cell: CellRendererProps<Row>) => ReactElement
  renderScrollComponent?: (props: ScrollViewProps) => ReactElement<ScrollViewProps>
}
