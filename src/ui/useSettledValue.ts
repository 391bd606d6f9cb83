import { useEffect, useState } from 'react'

/** The value as it was when it last stayed the same for so long. */
export function useSettledValue<Value>(value: Value, settleMs: number): Value {
  const [settled, setSettled] = useState(value)
  useEffect(() => {
    const timer = setTimeout(() => setSettled(() => value), settleMs)
    return () => clearTimeout(timer)
  }, [value, settleMs])
  return settled
}
