import { useEffect, useState } from 'react'

/** The last value that stayed the same for `settleMs`. */
export function useSettledValue<Value>(value: Value, settleMs: number): Value {
  const [settled, setSettled] = useState(value)
  useEffect(() => {
    const timer = setTimeout(() => setSettled(() => value), settleMs)
    return () => clearTimeout(timer)
  }, [value, settleMs])
  return settled
}
