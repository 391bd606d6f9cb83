import { useRef, useState } from 'react'
import type { Doctor } from '@/core/api/doctorRecords'
import { getDoctors } from '@/core/api/patientApi'

/** The customer's doctors: those of the newest answer, and the earlier ones after a failure. */
export function useDoctors(mobileNumber: string) {
  const [doctors, setDoctors] = useState<Doctor[]>([])
  const lastAsked = useRef<Promise<Doctor[]>>(undefined)

  function loadDoctors() {
    const asked = getDoctors(mobileNumber, 'v2')
    lastAsked.current = asked
    const show = (found: Doctor[]) => lastAsked.current === asked && setDoctors(found)
    asked.then(show, () => undefined)
  }

  return { doctors, loadDoctors }
}
