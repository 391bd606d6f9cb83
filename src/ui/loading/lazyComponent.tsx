import { useEffect, useState, type ComponentType } from 'react'
import { keepTrying } from '@/core/http/keepTrying'
import { quietMoment } from '@/platform/device/quietMoment'

export type Loadable = { load(): Promise<void> }
export type LazyComponent<Props extends object> = ComponentType<Props> & Loadable

const Nothing = () => null

/**
 * A component whose code is loaded when it is first drawn, or earlier by `load`. After that it is drawn at once. Until
 * then `Meanwhile` stands in its place, or nothing. If the code can't be fetched, it is asked for again.
 */
export function lazyComponent<Props extends object>(
  importComponent: () => Promise<ComponentType<Props>>,
  Meanwhile: ComponentType = Nothing,
): LazyComponent<Props> {
  let Loaded: ComponentType<Props> | undefined
  const load = async () => {
    Loaded ??= await importComponent()
  }

  function Lazy(props: Props) {
    // The state holds the component itself. "npm run dev" runs a changed file anew, and `Loaded` is then empty again.
    const [Shown, setShown] = useState<ComponentType<Props> | undefined>(() => Loaded)
    useEffect(() => {
      if (Shown) return
      return keepTrying(async () => {
        await load()
        setShown(() => Loaded)
        return true
      })
    }, [Shown])
    return Shown ? <Shown {...props} /> : <Meanwhile />
  }

  return Object.assign(Lazy, { load })
}

/**
 * Loads the components one after the other. It waits for a quiet moment each time, so that it never disturbs the
 * customer.
 */
export async function loadAhead(components: readonly Loadable[]): Promise<void> {
  for (const component of components) {
    await quietMoment()
    // If this fails, the code is loaded when the component is drawn.
    await component.load().catch(() => undefined)
  }
}
