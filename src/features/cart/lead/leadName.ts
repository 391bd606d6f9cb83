import type { RootState } from '@/core/store/state'
import { selectPatientsAddedToCart } from '@/features/cart/patients/patientSelectors'

export const UNNAMED_CUSTOMER = 'Valued Customer'

/** The name that the company uses when it calls back. If the customer's name is empty, it is the first patient's. */
export function leadName(state: RootState): string {
  const { first_name } = state.user
  const name = first_name === '' ? selectPatientsAddedToCart(state)[0]?.name : first_name
  return name?.trim() || UNNAMED_CUSTOMER
}
