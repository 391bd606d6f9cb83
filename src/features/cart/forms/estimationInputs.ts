import type { CityRecord } from '@/core/location/cities'
import type { RootState } from '@/core/store/state'
import { getMembersTotalPrice } from '@/features/cart/cartTotals'
import { vitalTests } from '@/features/cart/itemConstants'
import { selectPatientsAddedToCart } from '@/features/cart/patients/patientSelectors'
import { system } from '@/platform/device/system'

/** The data with which the cart is priced, without the voucher. The coupon list gets the same data. */
export function estimationInputs(state: RootState, selectedCity?: Partial<CityRecord>) {
  const { selectedDoctor, selectedAddress, additionalNotes } = state.newCart
  return {
    fileData: null,
    additionalTest: vitalTests,
    doctorDetails: { name: selectedDoctor?.name, phoneNumber: selectedDoctor?.phoneNumber },
    selectedAddressId: selectedAddress?.id,
    selectedAddress,
    mobileNumber: state.user.mobile_number,
    textualPrescription: additionalNotes,
    selectedCity,
    conversionData: null,
    estimation_token: null,
    device_platform: system.os,
    customerName: state.user.first_name,
    selectedSlotDateIndex: 0,
    isNewUser: true,
    patients: selectPatientsAddedToCart(state),
  }
}

/** All data that can change the price, as one text. When the text changes, the cart is priced again. */
export const selectEstimationTrigger = (state: RootState): string =>
  JSON.stringify([
    selectPatientsAddedToCart(state).map(({ age, gender, testIds, checkupIds }) =>
      [age, gender.value, testIds, checkupIds].join('|'),
    ),
    state.newCart.additionalNotes,
    state.newCart.selectedAddress?.id,
    getMembersTotalPrice(state),
  ])
