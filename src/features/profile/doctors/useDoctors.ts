import { useRef, useState } from 'react'
import type { Doctor } from '@/core/api/doctorRecords'
import { getDoctors } from '@/core/api/patientApi'

/** The customer's doctors: those of the newest answer, and the earlier ones after a failure. */
export function useDoctors(mobileNumber: string) {
  const [doctors, setDoctors] = useState<Doctor[]>([])
  const lastAsked = useRef<Promise<Doctor[]>>(undefined)
  const isOutdated = useRef(false)

  function loadDoctors() {
    const asked = getDoctors(mobileNumber, 'v2')
    lastAsked.current = asked
    const end = (found?: Doctor[]) => {
      if (lastAsked.current !== asked) return
      isOutdated.current = !found
      if (found) setDoctors(found)
    }
    asked.then(end, () => end())
  }

  return {
    doctors,
    loadDoctors,
    /** Before they are shown: a list that didn't come may lack a doctor who was just added. */
    completeDoctors() {
      if (doctors.length === 0 || isOutdated.current) loadDoctors()
    },
  }
}
