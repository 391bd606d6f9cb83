/*
 * Turns the entries held by `usePrescription` into one request and decides where the customer goes
 * afterwards. `upload` builds the content, waits for `storePrescription`, and then either returns
 * to the page or gives `tellFailure` what it needs to bring back the form. `discard` leaves
 * without waiting for a running upload, and the ref `isDiscarded` then keeps a later failure
 * silent.
 */
import { useRef, useState } from 'react'
import { getFormattedDate } from '@/core/dates/recordDates'
import { showErrorToast } from '@/core/messages/toast'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { untilLogout } from '@/core/store/session'
import { getFileMeta } from '@/features/health-uploads/getFileMeta'
import { storePrescription } from '@/features/health-uploads/prescription/storePrescription'
import type { usePrescription } from '@/features/health-uploads/prescription/usePrescription'
import { handBack, returnToPage, tellFailure } from '@/features/health-uploads/uploadEnds'
import { useBeforeClosing } from '@/ui/useBeforeClosing'
import { useOneAtATime } from '@/ui/useOneAtATime'

const FAILED = 'Something went wrong, please try again'

/** Sends the form's prescription. If the customer leaves the form before that, the steps below keep the entries. */
export function usePrescriptionUpload(
  { route }: ScreenProps<'HealthProfilePrescriptionUploadScreen'>,
  prescription: ReturnType<typeof usePrescription>,
) {
  const { images = [], pdf, customer } = route.params ?? {}
  const { date, notes, selectedDoctor } = prescription
  const [isSending, run] = useOneAtATime()
  // Keeps the form busy after a success, when `isSending` has ended but the screen may still be
  // visible.
  const [isSent, setSent] = useState(false)
  // A ref, because an upload that is already running must see a change made after it began.
  const isDiscarded = useRef(false)

  useBeforeClosing(() => handBack(route.key, { images, formData: prescription.formData() }))

  const upload = () =>
    run(async () => {
      if (!date || !customer) return showErrorToast(FAILED)
      const files = pdf ? [getFileMeta(pdf, 'pdf')] : images.map(image => getFileMeta(image, 'image'))
      // `storePrescription` recognises a repeated try by the JSON text of this object. Anything
      // added here that differs from tap to tap, such as the current time, would make each try
      // count as another prescription.
      const content = {
        prescription_date: getFormattedDate(date),
        customer_relation_id: customer.id,
        notes,
        doctor_id: selectedDoctor?.id,
        health_conditions: prescription.tags,
        files,
      }
      try {
        await untilLogout(storePrescription(content))
      } catch {
        if (isDiscarded.current) return
        const name = RouteNames.HEALTH_PROFILE_PRESCRIPTION_UPLOAD_SCREEN
        // Only photos and entries can be put back into the form. After a PDF, there is none to
        // reopen.
        const form = pdf
          ? undefined
          : { name, params: { images, customer, formData: prescription.formData() } }
        return tellFailure(route.key, FAILED, form)
      }
      setSent(true)
      returnToPage(route.key, pdf ? { customer } : { customer, recordView: true })
    })

  function discard() {
    isDiscarded.current = true
    returnToPage(route.key, { customer })
  }

  return { upload, discard, isBusy: isSending || isSent }
}
