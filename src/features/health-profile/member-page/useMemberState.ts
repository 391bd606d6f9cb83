import { useState, type Dispatch, type SetStateAction } from 'react'
import type { RecordId } from '@/core/api/customerRecords'

/**
 * State that belongs to one member. When the member changes, the state starts again before anything is drawn. Late
 * changes for the old member are ignored.
 */
export function useMemberState<Value extends object | string | boolean | null | undefined>(
  memberId: RecordId | undefined,
  initial: Value,
): [Value, Dispatch<SetStateAction<Value>>] {
  const [state, setState] = useState({ memberId, value: initial })
  if (state.memberId !== memberId) setState({ memberId, value: initial })
  const setValue = (next: SetStateAction<Value>) =>
    setState(last => {
      if (last.memberId !== memberId) return last
      return { memberId, value: typeof next === 'function' ? next(last.value) : next }
    })
  return [state.memberId === memberId ? state.value : initial, setValue]
}
