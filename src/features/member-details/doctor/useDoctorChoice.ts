import { useEffect, useEffectEvent, useRef } from 'react'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { getSelectedDoctor } from '@/features/cart/cartSelectors'
import type { DoctorDetails } from '@/features/cart/funnelChoices'
import { updateCartSelectedDoctor } from '@/features/cart/newCartSlice'
import { selectPatientsAddedToCart } from '@/features/cart/patients/patientSelectors'
import { automaticChoice, OPEN_CHOICE, WITHDRAWN_CHOICE } from '@/features/member-details/doctor/doctorRules'

/** The cart's doctor, and a function that sets it. Also makes and takes back automatic choices. */
export function useDoctorChoice(known: DoctorDetails[]) {
  const dispatch = useAppDispatch()
  const choice = useAppSelector(getSelectedDoctor) ?? OPEN_CHOICE
  // Only the number of patients counts: a new price or age must not take away the doctor whom the customer has just
  // chosen.
  const tickedPatients = useAppSelector(state => selectPatientsAddedToCart(state).length)
  const setChoice = (doctor: DoctorDetails) => void dispatch(updateCartSelectedDoctor({ doctor }))

  const tickedBefore = useRef(tickedPatients)
  const followAutoTag = useEffectEvent(() => {
    const replacement = automaticChoice(known, choice, { before: tickedBefore.current, now: tickedPatients })
    tickedBefore.current = tickedPatients
    if (replacement) setChoice(replacement)
  })
  useEffect(() => followAutoTag(), [known, tickedPatients])

  const offerKnownDoctors = useEffectEvent(() => {
    if (choice.id === 0 && !choice.userSelected) setChoice(WITHDRAWN_CHOICE)
    sendToAllButFirebase(EventNames.allPrescribingDoctorOptions, {
      doctorsList: known,
      selectedDoctor: choice,
    })
  })
  useEffect(() => {
    if (known.length > 0) offerKnownDoctors()
  }, [known])

  useEffect(() => {
    if (choice.id === 0) sendToAllButFirebase(EventNames.appMemberDoctorTrustReferredByMyself)
  }, [choice.id])

  return [choice, setChoice] as const
}
