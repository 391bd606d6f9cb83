import { useState } from 'react'
import type { Doctor } from '@/core/api/doctorRecords'
import { getDoctors } from '@/core/api/doctorsApi'
import { useLoad } from '@/core/useLoad'

/** The customer's doctors: those of the newest answer, and the earlier ones after a failure. */
export function useDoctors(mobileNumber: string) {
  const [doctors, setDoctors] = useState<Doctor[]>([])
  const { load, missing } = useLoad(false, () => getDoctors(mobileNumber, 'v2'), setDoctors)
  const loadDoctors = () => void load()

  return {
    doctors,
    missing,
    /** The last request was answered. Otherwise a doctor who was just added may be missing. */
    areKnown: !missing,
    loadDoctors,
    /** Call this before the doctors are shown. */
    completeDoctors() {
      if (doctors.length === 0 || missing) loadDoctors()
    },
  }
}
