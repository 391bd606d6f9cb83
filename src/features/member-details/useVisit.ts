import { useEffect, useState } from 'react'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import { usePageVisit } from '@/analytics/usePageVisit'
import { useAppDispatch, useAppSelector, type AppThunk } from '@/core/store/state'
import { plainName } from '@/core/text'
import type { Missing } from '@/core/useLoad'
import { useRelations } from '@/core/user/useRelations'
import { getPatientMemberList } from '@/core/user/userOperations'
import { selectHasCheckups } from '@/features/cart/cartSelectors'
import { getMembersTotalPrice } from '@/features/cart/cartTotals'
import { addMembersToCart } from '@/features/cart/patients/patientOperations'
import { selectAllPatients } from '@/features/cart/patients/patientSelectors'
import { removePatients, resetPatientErrors, updatePatient } from '@/features/cart/patients/patientsSlice'
import { syncPatientsWithNews } from '@/features/cart/patients/syncPatientsWithMembers'
import { isBlank } from '@/features/member-details/memberRules'

const tidyPatients = (): AppThunk => (dispatch, getState) => {
  const patients = selectAllPatients(getState())
  dispatch(removePatients(patients.filter(isBlank).map(({ id }) => id)))
  // Older versions of the app stored names that the booking refuses.
  for (const { id, name } of patients) dispatch(updatePatient({ id, changes: { name: plainName(name) } }))
  dispatch(resetPatientErrors())
}

/**
 * Prepares the patients when the screen opens, and reports the visit. If no member of the family is offered yet,
 * returns the reason.
 */
export function useVisit(): Missing | undefined {
  const dispatch = useAppDispatch()
  const { relations, missing } = useRelations()
  const isFamilyKnown = relations !== undefined
  const [isFamilyLate] = useState(!isFamilyKnown)
  const isFamilyOffered = useAppSelector(state => selectAllPatients(state).some(({ memberId }) => memberId))
  const hasCheckups = useAppSelector(selectHasCheckups)
  const totalPrice = useAppSelector(getMembersTotalPrice)

  useEffect(() => {
    dispatch(tidyPatients())
    sendToAllServices(EventNames.orderPageVisited)
    void dispatch(getPatientMemberList())
  }, [dispatch])
  usePageVisit('Member Details Screen')

  // The customer may come here by a link, or before their record has arrived. Then there are no patients yet.
  useEffect(() => {
    if (!isFamilyKnown) return
    dispatch(addMembersToCart())
    // In the meantime, the customer may have typed in somebody.
    if (isFamilyLate) dispatch(syncPatientsWithNews([]))
  }, [dispatch, isFamilyKnown, isFamilyLate])

  useEffect(() => {
    if (hasCheckups) sendToAllServices(EventNames.orderPageVisitedPackages)
  }, [hasCheckups])

  useEffect(() => {
    if (totalPrice >= 1000) sendToAllServices(EventNames.orderPageVisited_1000)
    if (totalPrice >= 1500) sendToAllServices(EventNames.orderPageVisited_1500)
  }, [totalPrice])

  return isFamilyOffered ? undefined : missing
}
