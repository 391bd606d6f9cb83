import type { Customer } from '../data/customer'
import { type CompanyRequest, Refusal } from '../server/exchange'
import type { CompanyState } from '../state'

/** 404 tells the app to ask for a name. */
export function customerWith({ books }: CompanyState, mobileNumber: string): Customer {
  const customer = books.customers[mobileNumber]
  if (!customer) throw new Refusal(404, { detail: 'There is no customer with this number yet.' })
  return customer
}

/** The customer who signed this request. */
export const customerOf = (state: CompanyState, request: CompanyRequest) =>
  customerWith(state, state.tokens.holder(request))
