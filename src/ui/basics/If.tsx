import type { ReactNode } from 'react'

type IfProps = { condition: unknown; render?: () => ReactNode; children?: ReactNode }

/** The app doesn't use this at present. */
export function If({ condition, render, children }: IfProps) {
  if (!condition) return null
  return render ? render() : children
}
