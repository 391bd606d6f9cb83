import { Suspense, use, type ReactNode } from 'react'

type Props = { freeze: boolean; children: ReactNode }

/** No promise: that would keep whatever React hangs on it, with a piece of every screen that was ever frozen. */
const never: PromiseLike<never> = { then: () => never }

/**
 * React leaves alone, hidden and with its state, what waits for something.
 *
 * On phones this stands in for the package "react-freeze" (see metro.config.js). That one throws what it waits for,
 * and React may then try two frozen screens in turn without end, at full load. After `use` it tries once.
 */
export const Freeze = (props: Props) => (
  <Suspense fallback={null}>
    <Content {...props} />
  </Suspense>
)

function Content({ freeze, children }: Props) {
  if (freeze) use(never)
  return children
}
