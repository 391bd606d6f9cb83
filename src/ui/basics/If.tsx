import type { ReactNode } from 'react'

type IfProps = { condition: unknown; render?: () => ReactNode; children?: ReactNode }

export function If({ condition, render, children }: IfProps) {
  if (!condition) return null
  return render ? render() : children
}
