/*
 * Translates the flow's steps into analytics events. The flow names a step and passes the channel
 * that the customer began with, and the table gives the event for that pair. A step may lack an
 * event for a channel, and then nothing is sent.
 */
import { lookUp } from '@/core/plainObjects'
import {
  AssistedPurchaseEvents as Events,
  type AssistedEventProperties,
} from '@/features/assisted-purchase/AssistedPurchaseEvents'

/**
 * The table holds these functions themselves and they are called without their object, so none may
 * depend on `this`.
 */
type Sender = (properties: AssistedEventProperties) => void

/** Most steps have two names: one if the customer began with a prescription, and one if they began with a call back. */
const STEP_EVENTS = {
  uploadOptionsViewed: {
    prescription: Events.prescriptionUploadOptionsViewed,
    callback: Events.callbackRequestPrescriptionUploadOptionsViewed,
  },
  takePhotoClicked: {
    prescription: Events.prescriptionUploadTakePhotoClicked,
    callback: Events.callBackRequestPrescriptionUploadTakePhotoClicked,
  },
  uploadImageClicked: {
    prescription: Events.prescriptionUploadImageUploadClicked,
    callback: Events.callBackRequestPrescriptionUploadImageClicked,
  },
  uploadPdfClicked: {
    prescription: Events.prescriptionUploadPdfUploadClicked,
    callback: Events.callBackRequestPrescriptionUploadPdfClicked,
  },
  uploaded: {
    prescription: Events.prescriptionFlowPrescriptionUploaded,
    callback: Events.callbackRequestFlowPrescriptionUploaded,
  },
  channelsViewed: { prescription: Events.prescriptionUploadConnectionChannelsViewed },
  formViewed: {
    prescription: Events.prescriptionUploadApCallbackRequestFormViewed,
    callback: Events.callbackRequestFormViewed,
  },
  attachClicked: { callback: Events.callbackRequestFormAttachPrescriptionClicked },
  attachmentRemoved: {
    prescription: Events.prescriptionUploadCallbackRequestFormAttachmentCancelled,
    callback: Events.callbackRequestFormAttachmentCancelled,
  },
  placeRequestClicked: {
    prescription: Events.prescriptionUploadCallbackRequestPlaceRequestClicked,
    callback: Events.callbackRequestPlaceRequestClicked,
  },
  confirmationViewed: {
    prescription: Events.prescriptionUploadCallbackRequestRequestConfirmationViewed,
    callback: Events.callbackRequestRequestConfirmationViewed,
  },
  requestPlaced: {
    prescription: Events.prescriptionUploadRequestPlaced,
    callback: Events.callbackRequestRequestPlaced,
  },
} satisfies Record<string, { prescription?: Sender; callback?: Sender }>

/**
 * Taken from the table's keys, so a new entry there is at once a step that callers can report, and
 * a misspelt step doesn't compile.
 */
export type Step = keyof typeof STEP_EVENTS

/** Sends the step's event for this channel, if there is one. */
export function reportStep(step: Step, channel: string, properties: AssistedEventProperties): void {
  // For example, 'attachClicked' with 'callback' sends its event, but with 'prescription' it finds
  // none and does nothing. The same holds for a channel such as 'whatsapp', which has no column.
  lookUp<Sender>(STEP_EVENTS[step], channel)?.(properties)
}
