import { useEffect, useEffectEvent } from 'react'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { useLoad } from '@/core/useLoad'
import { getPatientDetails } from '@/core/user/userOperations'

/** The family in the customer's record, which is asked for again where it hasn't come with the start. */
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
