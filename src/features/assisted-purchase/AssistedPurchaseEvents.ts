/*
 * Gives each step of the help flow a function that reports it to Mixpanel. The functions are all
 * built by `sender` from a key of the shared name table, take the same properties and keep no
 * state. Many steps exist twice, once for customers who began with a prescription upload and once
 * for those who began with a call-back request. The caller must choose by the road the customer is
 * on, since nothing here checks it.
 */
import { ASSISTED_PURCHASE_MIXPANEL_EVENT_NAMES, MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'

export type AssistedEventProperties = {
  /** The route's name. */
  pageName: string
  /**
   * This and the prescription's address are optional, because a step can come before either is
   * known. The compiler asks for the page name alone.
   */
  cityCode?: string
  prescription_url?: string
}

/**
 * The first call fixes the key, the second sends the event with a shallow copy of the properties.
 * A key that the table lacks fails to compile. The reported name is the table's value, which need
 * not be the key in small letters: the flow's test expects
 * 'callback_request_ap_attach_prescription clicked', with a space.
 */
const sender =
  (key: keyof typeof ASSISTED_PURCHASE_MIXPANEL_EVENT_NAMES) => (properties: AssistedEventProperties) =>
    MixpanelInstanceEvent(ASSISTED_PURCHASE_MIXPANEL_EVENT_NAMES[key], { ...properties })

/** Every step of asking for help, told to product analytics alone. */
export const AssistedPurchaseEvents = {
  homePageImpression: sender('ASSISTED_PURCHASE_IMPRESSION_HOMEPAGE'),
  searchImpression: sender('ASSISTED_PURCHASE_IMPRESSION_SEARCH'),
  needHelpFabImpression: sender('ASSISTED_PURCHASE_IMPRESSION_NEED_HELP'),

  prescriptionUploadClicked: sender('PRESCRIPTION_UPLOAD_AP_CLICKED'),
  callBackRequestClicked: sender('CALLBACK_REQUEST_AP_CLICKED'),
  whatsappChatClicked: sender('WHATSAPP_CHAT_AP_CLICKED'),

  prescriptionUploadOptionsViewed: sender('PRESCRIPTION_UPLOAD_OPTIONS_AP_VIEW'),
  callbackRequestPrescriptionUploadOptionsViewed: sender(
    'CALLBACK_REQUEST_AP_PRESCRIPTION_UPLOAD_OPTIONS_VIEW',
  ),
  prescriptionUploadTakePhotoClicked: sender('PRESCRIPTION_UPLOAD_AP_TAKE_PHOTO_CLICKED'),
  callBackRequestPrescriptionUploadTakePhotoClicked: sender(
    'CALLBACK_REQUEST_AP_PRESCRIPTION_UPLOAD_TAKE_PHOTO_CLICKED',
  ),
  prescriptionUploadImageUploadClicked: sender('PRESCRIPTION_UPLOAD_AP_UPLOAD_IMAGE_CLICKED'),
  callBackRequestPrescriptionUploadImageClicked: sender(
    'CALLBACK_REQUEST_AP_PRESCRIPTION_UPLOAD_IMAGE_CLICKED',
  ),
  prescriptionUploadPdfUploadClicked: sender('PRESCRIPTION_UPLOAD_AP_UPLOAD_PDF_CLICKED'),
  callBackRequestPrescriptionUploadPdfClicked: sender('CALLBACK_REQUEST_AP_PRESCRIPTION_UPLOAD_PDF_CLICKED'),
  prescriptionFlowPrescriptionUploaded: sender('PRESCRIPTION_UPLOAD_AP_PRESCRIPTION_UPLOADED'),
  callbackRequestFlowPrescriptionUploaded: sender('CALLBACK_REQUEST_AP_PRESCRIPTION_UPLOADED'),

  prescriptionUploadConnectionChannelsViewed: sender('PRESCRIPTION_UPLOAD_AP_CONNECTION_CHANNELS_VIEWED'),
  prescriptionUploadCallbackRequestClicked: sender('PRESCRIPTION_UPLOAD_AP_CALLBACK_REQUEST_CLICKED'),
  prescriptionUploadWhatsAppChatClicked: sender('PRESCRIPTION_UPLOAD_AP_WHATSAPP_CHAT_CLICKED'),

  prescriptionUploadApCallbackRequestFormViewed: sender(
    'PRESCRIPTION_UPLOAD_AP_CALLBACK_REQUEST_FORM_VIEWED',
  ),
  callbackRequestFormViewed: sender('CALLBACK_REQUEST_AP_FORM_VIEWED'),
  prescriptionUploadCallbackRequestFormAttachmentCancelled: sender(
    'PRESCRIPTION_UPLOAD_AP_CALLBACK_REQUEST_FORM_ATTACHMENT_CANCELLED',
  ),
  callbackRequestFormAttachmentCancelled: sender('CALLBACK_REQUEST_AP_FORM_ATTACHMENT_CANCELLED'),
  callbackRequestFormAttachPrescriptionClicked: sender('CALLBACK_REQUEST_AP_ATTACH_PRESCRIPTION_CLICKED'),
  prescriptionUploadCallbackRequestPlaceRequestClicked: sender(
    'PRESCRIPTION_UPLOAD_AP_CALLBACK_REQUEST_PLACE_REQUEST_CLICKED',
  ),
  callbackRequestPlaceRequestClicked: sender('CALLBACK_REQUEST_AP_PLACE_REQUEST_CLICKED'),
  prescriptionUploadCallbackRequestRequestConfirmationViewed: sender(
    'PRESCRIPTION_UPLOAD_AP_CALLBACK_REQUEST_REQUEST_CONFIRMATION_VIEWED',
  ),
  callbackRequestRequestConfirmationViewed: sender('CALLBACK_REQUEST_AP_REQUEST_CONFIRMATION_VIEWED'),
  prescriptionUploadRequestPlaced: sender('PRESCRIPTION_UPLOAD_AP_REQUEST_PLACED'),
  callbackRequestRequestPlaced: sender('CALLBACK_REQUEST_AP_REQUEST_PLACED'),
}
