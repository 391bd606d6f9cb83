import { Component, type Context, type ReactNode } from 'react'
import { ScrollView, VirtualizedList } from 'react-native'

/** Gives what it wraps the contexts of the place where the carrier stands. */
type Carry = (content: ReactNode) => ReactNode

type ContextCarrierProps<End> = {
  /** From this provider upwards both places have the same contexts anyway. */
  upTo: Context<End>
  children: (carry: Carry) => ReactNode
}

/** React's record of a mounted element. */
type Fiber = { type: { $$typeof?: symbol } | null; return: Fiber | null }

/**
 * For content that is written here and drawn elsewhere. Phones have no portals, and React tells nobody which contexts
 * there are, so they are read from its own records; `Sheet.test.tsx` fails should a new React keep them differently.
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
  // A list that believes it stands in another one doesn't scroll.
  found.delete(VirtualizedList.contextType)
  found.delete((ScrollView as { Context?: unknown }).Context)
  return [...found] as Context<unknown>[]
}
