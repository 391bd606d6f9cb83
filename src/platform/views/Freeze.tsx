import { Suspense, use, type ReactNode } from 'react'

type Props = { freeze: boolean; children: ReactNode }

/** Not a real promise: React would attach data to it, with a piece of every screen that was ever frozen. */
const never: PromiseLike<never> = { then: () => never }

/**
 * If content waits for something, React hides it, keeps its state and doesn't draw it.
 *
 * On phones this stands in for the package "react-freeze" (see metro.config.js). That package throws what it waits for,
 * and React may then try two frozen screens in turn without end, at full load. After `use` React tries only once.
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
