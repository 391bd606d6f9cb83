import { useEffect, useState } from 'react'
import { getDoctors } from '@/core/api/doctorsApi'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { PhoneNumberHelper } from '@/core/phoneNumber'
import { whileWanted } from '@/core/whileWanted'
import type { DoctorDetails } from '@/features/cart/funnelChoices'
import { knownDoctor, PHONE_LENGTH } from '@/features/member-details/doctor/doctorRules'
import { useFailedLoad } from '@/ui/failures/failedLoads'

const NOBODY: DoctorDetails[] = []

/** The doctors whom the company knows for the customer with this number. */
export function useSelectedDoctorInfo({ phoneNumber }: { phoneNumber: string }) {
  const [loaded, setLoaded] = useState<{ phoneNumber: string; doctors: DoctorDetails[]; hasFailed?: true }>()
  const [attempt, setAttempt] = useState(1)
  const canAsk = phoneNumber.length === PHONE_LENGTH && PhoneNumberHelper.isWholeNumber(phoneNumber)

  useEffect(() => {
    if (!canAsk) return
    return whileWanted(
      getDoctors(phoneNumber),
      doctors => setLoaded({ phoneNumber, doctors: doctors.map(knownDoctor) }),
      () => {
        setLoaded({ phoneNumber, doctors: NOBODY, hasFailed: true })
        toastAlertMessage('Unable to fetch the recent doctors')
      },
    )
  }, [canAsk, phoneNumber, attempt])
  useFailedLoad(loaded?.hasFailed && (() => setAttempt(attempt + 1)))

  return {
    associatedDoctorList: loaded?.doctors ?? NOBODY,
    isLoading: canAsk && loaded?.phoneNumber !== phoneNumber,
  }
}
