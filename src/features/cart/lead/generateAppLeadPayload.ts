/*
 * Collects what a lead tells about the cart from several slices and passes it to the form's
 * builder. It reads nothing but the given state, so an older state gives the form of the cart as
 * it was then.
 */
import type { RootState } from '@/core/store/state'
import { buildLeadPayload } from '@/features/cart/forms/leadForm'
import { vitalTests } from '@/features/cart/itemConstants'
import type { LeadStatus } from '@/features/cart/lead/leadApi'
import { leadName } from '@/features/cart/lead/leadName'
import { selectPatientsAddedToCart } from '@/features/cart/patients/patientSelectors'

/**
 * The vital tests are the plain constants, whose values are false, so a lead orders none of them.
 */
export const generateAppLeadPayload = ({ state, status }: { state: RootState; status: LeadStatus }) =>
  buildLeadPayload({
    additionalTest: vitalTests,
    doctorDetails: state.newCart.selectedDoctor,
    address: state.newCart.selectedAddress,
    textualPrescription: state.newCart.additionalNotes,
    name: leadName(state),
    mobileNumber: state.user.mobile_number,
    leadData: state.appLeads.leadInfo,
    status,
    selectedCity: state.location.currentLocation,
    conversionData: state.deeplinking.sourceData,
    patients: selectPatientsAddedToCart(state),
    slotDetails: state.newCart.slotDetails,
  })
