import type { Customer } from '../data/customer'
import { type CompanyRequest, Refusal } from '../server/exchange'
import type { CompanyState } from '../state'

/** The customer who signed this request. 404 tells the app to ask for a name. */
export function customerOf({ books, tokens }: CompanyState, request: CompanyRequest): Customer {
  const customer = books.customers[tokens.holder(request)]
  if (!customer) throw new Refusal(404, { detail: 'There is no customer with this number yet.' })
  return customer
}
