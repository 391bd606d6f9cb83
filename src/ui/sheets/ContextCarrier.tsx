import { Component, type Context, type ReactNode } from 'react'
import { ScrollView, VirtualizedList } from 'react-native'

/** Gives content the contexts of the place where the carrier stands. */
type Carry = (content: ReactNode) => ReactNode

type ContextCarrierProps<End> = {
  /** Both places have the same contexts from this provider upwards. */
  upTo: Context<End>
  children: (carry: Carry) => ReactNode
}

/** React's record of a mounted element. */
type Fiber = { type: { $$typeof?: symbol } | null; return: Fiber | null }

/**
 * For content that is written here and drawn elsewhere. Phones have no portals, and React has no list of all contexts.
 * So this reads them from React's internal records. If a new version of React changes these, `Sheet.test.tsx` fails.
 */
export class ContextCarrier<End> extends Component<ContextCarrierProps<End>> {
  private contexts?: Context<unknown>[]

  override render() {
    this.contexts ??= contextsAbove(
      (this as unknown as { _reactInternals: Fiber })._reactInternals,
      this.props.upTo,
    )
    return this.read(this.contexts, content => content)
  }

  private read([Next, ...others]: Context<unknown>[], carry: Carry): ReactNode {
    if (!Next) return this.props.children(carry)
    return (
      <Next.Consumer>
        {value => this.read(others, content => <Next value={value}>{carry(content)}</Next>)}
      </Next.Consumer>
    )
  }
}

function contextsAbove(start: Fiber, end: unknown): Context<unknown>[] {
  const found = new Set<unknown>()
  for (let fiber = start.return; fiber && fiber.type !== end; fiber = fiber.return)
    if (fiber.type?.$$typeof === Symbol.for('react.context')) found.add(fiber.type)
  // If a list finds the context of another list, it doesn't scroll.
  found.delete(VirtualizedList.contextType)
  found.delete((ScrollView as { Context?: unknown }).Context)
  return [...found] as Context<unknown>[]
}
