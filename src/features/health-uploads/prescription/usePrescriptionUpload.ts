import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { getHealthProfileTimeline } from '@/core/api/health/healthProfileApi'
import { uploadPrescription, type Prescription } from '@/core/api/health/prescriptionsApi'
import { getFormattedDate } from '@/core/dates/recordDates'
import { isRefusal } from '@/core/http/apiError'
import { showErrorToast } from '@/core/messages/toast'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { untilLogout } from '@/core/store/session'
import { getFileMeta } from '@/features/health-uploads/getFileMeta'
import type { usePrescription } from '@/features/health-uploads/prescription/usePrescription'
import { handBack, returnToPage, tellFailure } from '@/features/health-uploads/uploadEnds'
import { useOneAtATime } from '@/ui/useOneAtATime'

const FAILED = 'Something went wrong, please try again'

/** Stores a prescription once, also when an answer is lost. Who leaves the form before finds the entries again. */
export function usePrescriptionUpload(
  { route, navigation }: ScreenProps<'HealthProfilePrescriptionUploadScreen'>,
  prescription: ReturnType<typeof usePrescription>,
) {
  const { images = [], pdf, customer, formData } = route.params ?? {}
  const { date, notes, selectedDoctor } = prescription
  const [isSending, run] = useOneAtATime()
  const [isSent, setSent] = useState(false)
  /** What was sent last without an answer, and may have been stored all the same. */
  const lostTry = useRef(formData?.lostTry)

  const entered = () => ({ ...prescription.formData(), lostTry: lostTry.current })
  const leave = useEffectEvent(() => handBack(route.key, { images, formData: entered() }))
  useEffect(() => {
    const stop = navigation.addListener('beforeRemove', () => {
      // `leave` changes the screens below, which would call this listener again.
      stop()
      leave()
    })
    return stop
  }, [navigation])

  const upload = () =>
    run(async () => {
      if (!date || !customer) return showErrorToast(FAILED)
      const files = pdf ? [getFileMeta(pdf, 'pdf')] : images.map(image => getFileMeta(image, 'image'))
      const content = {
        prescription_date: getFormattedDate(date),
        customer_relation_id: customer.id,
        notes,
        doctor_id: selectedDoctor?.id,
        health_conditions: prescription.tags,
        files,
      }
      const thisTry = JSON.stringify(content)
      const isRepeated = lostTry.current === thisTry
      lostTry.current = thisTry
      try {
        const isStored = isRepeated && (await untilLogout(isAmongRecords(content)))
        if (!isStored) await untilLogout(uploadPrescription(content))
      } catch (error) {
        const isDiscarded = lostTry.current === undefined
        if (isDiscarded) return
        if (isRefusal(error)) lostTry.current = undefined
        const name = RouteNames.HEALTH_PROFILE_PRESCRIPTION_UPLOAD_SCREEN
        const form = pdf ? undefined : { name, params: { images, customer, formData: entered() } }
        return tellFailure(route.key, FAILED, form)
      }
      setSent(true)
      returnToPage(route.key, pdf ? { customer } : { customer, recordView: true })
    })

  function discard() {
    lostTry.current = undefined
    returnToPage(route.key, { customer })
  }

  return { entered, upload, discard, isBusy: isSending || isSent }
}

/** The moment tells them apart: it has the milliseconds at which the customer began to choose the day. */
const isAmongRecords = ({ customer_relation_id, prescription_date }: Prescription) =>
  getHealthProfileTimeline({ customerRelationId: customer_relation_id, consultations: true }).then(
    ({ consultations }) => consultations?.some(({ timestamp }) => timestamp?.startsWith(prescription_date)),
    () => false,
  )
