import { useEffect, useEffectEvent } from 'react'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { useLoad } from '@/core/useLoad'
import { getPatientDetails } from '@/core/user/userOperations'

/** The family in the customer's record. If the record didn't come at the app's start, this asks for it again. */
export function useRelations() {
  const dispatch = useAppDispatch()
  const relations = useAppSelector(state => state.user.customer_relations)
  const { load, missing } = useLoad(relations !== undefined, () => dispatch(getPatientDetails()).unwrap())
  const complete = useEffectEvent(() => {
    if (!relations) void load()
  })
  useEffect(() => complete(), [])
  return { relations, missing: relations ? undefined : missing }
}
