import { useRef, useState } from 'react'
import type { Doctor } from '@/core/api/doctorRecords'
import { getDoctors } from '@/core/api/patientApi'

/** The customer's doctors: those of the newest answer, and the earlier ones after a failure. */
export function useDoctors(mobileNumber: string) {
  const [doctors, setDoctors] = useState<Doctor[]>([])
  const lastAsked = useRef<Promise<Doctor[]>>(undefined)
  const [areKnown, setKnown] = useState(false)

  function loadDoctors() {
    const asked = getDoctors(mobileNumber, 'v2')
    lastAsked.current = asked
    const end = (found?: Doctor[]) => {
      if (lastAsked.current !== asked) return
      setKnown(found !== undefined)
      if (found) setDoctors(found)
    }
    asked.then(end, () => end())
  }

  return {
    doctors,
    /** The last request for them was answered. Otherwise a doctor who was just added may be missing. */
    areKnown,
    loadDoctors,
    /** Before they are shown. */
    completeDoctors() {
      if (doctors.length === 0 || !areKnown) loadDoctors()
    },
  }
}
