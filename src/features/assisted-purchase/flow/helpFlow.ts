import { statusOf } from '@/core/http/exchange'
import { HTTP_STATUS_CODES } from '@/core/http/httpStatusCodes'
import { DEFAULT_CITY_CODE } from '@/core/location/cities'
import { lastWords } from '@/core/messages/messageStore'
import { showErrorToast, Toast } from '@/core/messages/toast'
import { RouteNames } from '@/core/navigation/routeNames'
import { createObservable } from '@/core/observable'
import { PhoneNumberHelper } from '@/core/phoneNumber'
import { untilLogout } from '@/core/store/session'
import type { RootState } from '@/core/store/state'
import { currentState } from '@/core/store/storeAccess'
import { redirectToWhatsappDirectly } from '@/core/supportChat'
import {
  createPrescriptionLead,
  uploadPrescriptionToS3,
  type PrescriptionFile,
} from '@/features/assisted-purchase/assistedPurchaseApi'
import { AssistedPurchaseEvents } from '@/features/assisted-purchase/AssistedPurchaseEvents'
import type { ChannelCaller } from '@/features/assisted-purchase/channels/getAssistanceChannels'
import { getAssistedWhatsAppMessage } from '@/features/assisted-purchase/channels/getAssistedWhatsAppMessage'
import {
  isNightOrEarlyMorning,
  NUMBER_LENGTH,
  refusalOfNumberInput,
} from '@/features/assisted-purchase/flow/callBackRules'
import { reportStep, type Step } from '@/features/assisted-purchase/flow/stepEvents'
import { leadName } from '@/features/cart/lead/leadName'

/** The facts about the page that offers help. */
export type HelpHost = {
  /** The route's name. */
  pageType: string
  searchQuery?: string
  productHeading?: string
  /** Used in the flow's own events. The events of its sheets have the current city. */
  selectedCityCode?: string
}

export type HelpSheet = 'prescription' | 'analysing' | 'channelSelection' | 'callback' | 'success'

export type HelpState = {
  /** The sheet that is open. */
  sheet: HelpSheet | null
  /** The channel that the customer last chose in the page's own row. Events and the lead contain it. */
  channel: string
  /** The step after an upload: "callback" leads back to the form, null to the choice of a channel. */
  postUploadChannel: 'callback' | null
  prescriptionFile: PrescriptionFile | null
  /** Replaces `prescriptionFile` once it is uploaded. */
  fileOnItsWay: PrescriptionFile | null
  /** Missing until the account's number is known. */
  mobileNumber?: string
  mobileNumberError: string
  /** As it was when the form opened. */
  isNightOrEarlyMorning: boolean
  isPlacingRequest: boolean
}

export type HelpFlow = ReturnType<typeof createHelpFlow>

const VIEWED: Partial<Record<HelpSheet, Step>> = {
  prescription: 'uploadOptionsViewed',
  channelSelection: 'channelsViewed',
  callback: 'formViewed',
  success: 'confirmationViewed',
}

const currentCityCode = () => currentState().location.currentLocation?.city_code || DEFAULT_CITY_CODE

/**
 * One customer's way to help: the choices, the typed number, the file, and the next sheet. It stands outside React, so
 * that it can live longer than the row that shows it, and a keystroke draws only the form again.
 */
export function createHelpFlow(firstHost: HelpHost) {
  let host = firstHost
  let rowsShowing = 0
  /** Continues a request that waits for the file's upload. */
  let goOn: ((isComplete: boolean) => void) | undefined
  let withdrawFailure: (() => void) | undefined
  const { current, subscribe, set } = createObservable<HelpState>({
    sheet: null,
    channel: 'prescription',
    postUploadChannel: null,
    prescriptionFile: null,
    fileOnItsWay: null,
    mobileNumber: currentState().user.mobileNumber,
    mobileNumberError: '',
    isNightOrEarlyMorning: false,
    isPlacingRequest: false,
  })
  const change = (changes: Partial<HelpState>) => set({ ...current(), ...changes })

  const ownProperties = () => ({
    pageName: host.pageType,
    cityCode: host.selectedCityCode ?? DEFAULT_CITY_CODE,
  })
  const reportFromSheet = (step: Step, more?: { prescription_url: string }) =>
    reportStep(step, current().channel, { pageName: host.pageType, cityCode: currentCityCode(), ...more })

  /** Shows a failure. The next try hides the message, which would otherwise stand beside a success. */
  function fail(words: string) {
    showErrorToast(words)
    withdrawFailure = lastWords()
  }

  function open(sheet: HelpSheet) {
    if (current().sheet === sheet) return
    if (sheet === 'callback')
      change({
        isNightOrEarlyMorning: isNightOrEarlyMorning(new Date()),
        mobileNumber: current().mobileNumber ?? currentState().user.mobileNumber,
      })
    change({ sheet })
    if (VIEWED[sheet]) reportFromSheet(VIEWED[sheet])
  }

  function close(sheet: HelpSheet) {
    if (current().sheet === sheet) change({ sheet: null })
  }

  function handleChannelSelection(id: string, alreadySelectedChannel: string | null, caller: ChannelCaller) {
    const channelBefore = current().channel
    if (!alreadySelectedChannel) change({ channel: id })
    if (id === 'prescription') handlePrescriptionChannelSelection(caller)
    if (id === 'callback') handleCallbackChannelSelection(caller, channelBefore)
    if (id === 'whatsapp') handleWhatsAppChannelSelection(caller)
  }

  function handlePrescriptionChannelSelection(caller: ChannelCaller) {
    change({ postUploadChannel: null })
    if (caller === 'home-page') AssistedPurchaseEvents.prescriptionUploadClicked(ownProperties())
    open('prescription')
  }

  function handleCallbackChannelSelection(caller: ChannelCaller, channelBefore: string) {
    if (channelBefore === 'prescription') change({ postUploadChannel: 'callback' })
    if (caller === 'prescription-flow')
      AssistedPurchaseEvents.prescriptionUploadCallbackRequestClicked(ownProperties())
    else AssistedPurchaseEvents.callBackRequestClicked(ownProperties())
    open('callback')
  }

  function handleWhatsAppChannelSelection(caller: ChannelCaller) {
    const isAfterUpload = caller === 'prescription-flow'
    if (isAfterUpload) AssistedPurchaseEvents.prescriptionUploadWhatsAppChatClicked(ownProperties())
    else AssistedPurchaseEvents.whatsappChatClicked(ownProperties())
    redirectToWhatsappDirectly(
      getAssistedWhatsAppMessage({
        channelCalledFrom: caller,
        prescriptionUrl: isAfterUpload ? current().prescriptionFile?.remoteUrl : undefined,
        searchQuery: host.searchQuery,
        product: host.pageType === RouteNames.NEW_PRODUCT_PAGE ? host.productHeading : undefined,
      }),
    )
    close('channelSelection')
  }

  /** The customer may pull the waiting sheet down and choose another file. Then only the new file counts. */
  async function upload(file: PrescriptionFile) {
    change({ fileOnItsWay: file })
    withdrawFailure?.()
    open('analysing')
    const { prescriptionS3Url: remoteUrl, error } = await untilLogout(uploadPrescriptionToS3(file))
    if (current().fileOnItsWay !== file) return
    change({ fileOnItsWay: null })
    close('analysing')
    if (remoteUrl === null) fail(error)
    else {
      reportFromSheet('uploaded', { prescription_url: remoteUrl })
      onUploadSuccess({ ...file, remoteUrl })
    }
    goOn?.(remoteUrl !== null)
  }

  function onUploadSuccess(prescriptionFile: PrescriptionFile) {
    change({ prescriptionFile })
    const { channel, postUploadChannel, isPlacingRequest, sheet } = current()
    if (isPlacingRequest || sheet === 'success') return
    if (channel === 'callback' || postUploadChannel === 'callback') open('callback')
    else if (channel === 'prescription') open('channelSelection')
  }

  function handleAttachPrescription() {
    change({ postUploadChannel: 'callback' })
    reportStep('attachClicked', current().channel, ownProperties())
    open('prescription')
  }

  function handleRemovePrescription() {
    change({ prescriptionFile: null, fileOnItsWay: null })
    goOn?.(true)
    reportFromSheet('attachmentRemoved')
  }

  function handleNumberInput(typed: string) {
    const { mobileNumber = '' } = current()
    // Only a pasted number is longer, or one that has its digits already.
    const isLong = typed.length > NUMBER_LENGTH
    const text = isLong ? PhoneNumberHelper.getTypedNumber(mobileNumber, typed) : typed
    const refusal = refusalOfNumberInput(text)
    change(refusal ? { mobileNumberError: refusal } : { mobileNumber: text, mobileNumberError: '' })
  }

  function completeNumber() {
    const { mobileNumber } = current()
    if (mobileNumber?.length === NUMBER_LENGTH) return mobileNumber
    change({ mobileNumberError: 'Please enter a valid 10-digit number' })
  }

  async function handlePlaceRequest() {
    const { channel, fileOnItsWay, isPlacingRequest } = current()
    if (isPlacingRequest || !completeNumber()) return
    reportStep('placeRequestClicked', channel, ownProperties())
    withdrawFailure?.()
    change({ isPlacingRequest: true })
    const isComplete = !fileOnItsWay || (await new Promise<boolean>(resolve => (goOn = resolve)))
    // The customer may have changed the number while the file was on its way.
    const mobileNumber = isComplete && completeNumber()
    if (!mobileNumber) {
      change({ isPlacingRequest: false })
      // She may choose the file again, go on without it, or complete the number.
      return open('callback')
    }
    const { prescriptionFile } = current()
    const isPlaced = await untilLogout(sendLead(mobileNumber, channel, prescriptionFile))
    change({ isPlacingRequest: false })
    if (!isPlaced) return fail('Something went wrong, please try again')
    // The sheets disappear with the row that shows them. The customer may have closed the menu or gone on searching.
    if (rowsShowing > 0) open('success')
    else Toast.show({ type: 'success', position: 'bottom', text1: 'Request Placed!', onPress: Toast.hide })
    // If the customer has attached another file meanwhile, it wasn't sent with this request.
    if (current().prescriptionFile === prescriptionFile) change({ prescriptionFile: null })
    reportStep('requestPlaced', channel, ownProperties())
  }

  return {
    current,
    subscribe,
    followHost: (latest: HelpHost) => void (host = latest),
    /** Called by a row when it shows this flow. Returns the function to call when it no longer does. */
    show() {
      rowsShowing++
      return () => void rowsShowing--
    },
    close,
    reportFromSheet,
    upload,
    handleChannelSelection,
    handleReselectChannel: () => open('channelSelection'),
    handleAttachPrescription,
    handleRemovePrescription,
    handleNumberInput,
    handlePlaceRequest,
  }
}

async function sendLead(
  mobileNumber: string,
  channel: string,
  file: PrescriptionFile | null,
): Promise<boolean> {
  const outcome = await createPrescriptionLead({
    mobileNumber,
    name: nameToAskFor(currentState()),
    cityCode: currentCityCode(),
    channel,
    remoteUrl: file?.remoteUrl,
    fileName: file?.name,
  })
  return statusOf(outcome) === HTTP_STATUS_CODES.OK_CREATED
}

function nameToAskFor(state: RootState): string {
  const { first_name, name } = state.user
  const isOnlyBlanks = first_name && !first_name.trim()
  return isOnlyBlanks ? name || 'UNKNOWN_NAME' : leadName(state)
}
