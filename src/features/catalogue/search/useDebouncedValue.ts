import { useEffect, useState } from 'react'

/** Follows a value once that has stayed unchanged for so long. */
export function useDebouncedValue<Value>(value: Value, pauseMs: number): Value {
  const [rested, setRested] = useState(value)
  useEffect(() => {
    const timer = setTimeout(() => setRested(value), pauseMs)
    return () => clearTimeout(timer)
  }, [value, pauseMs])
  return rested
}
