/*
 * Asks for a customer's doctors once the phone number is complete, converts each record with
 * knownDoctor, and offers a retry if the load fails.
 */
import { getDoctors } from '@/core/api/doctorsApi'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { PhoneNumberHelper } from '@/core/phoneNumber'
import { useAnswer } from '@/core/useAnswer'
import type { DoctorDetails } from '@/features/cart/funnelChoices'
import { knownDoctor, PHONE_LENGTH } from '@/features/member-details/doctor/doctorRules'
import { useFailedLoad } from '@/ui/failures/failedLoads'

/**
 * One shared array keeps its identity between renders. A new one each time would rerun the effects
 * in useDoctorChoice that depend on the list.
 */
const NOBODY: DoctorDetails[] = []

/** The doctors whom the company knows for the customer with this number. */
export function useSelectedDoctorInfo({ phoneNumber }: { phoneNumber: string }) {
  const canAsk = phoneNumber.length === PHONE_LENGTH && PhoneNumberHelper.isWholeNumber(phoneNumber)
  const { answer, isLoading, hasFailed, askAgain } = useAnswer(
    canAsk ? phoneNumber : undefined,
    async () => (await getDoctors(phoneNumber)).map(knownDoctor),
    doctors => doctors || toastAlertMessage('Unable to fetch the recent doctors'),
  )
  useFailedLoad(hasFailed && askAgain)
  return { associatedDoctorList: answer ?? NOBODY, isLoading }
}
