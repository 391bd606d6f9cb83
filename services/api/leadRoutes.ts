/*
 * Keeps the carts that customers have not finished as leads in the books, and picks out those that
 * ask for a call. POST and PATCH share `keep`, which makes a lead or updates the one whose id and
 * token were sent. callBackRequests reads the form fields stored there, so their names must stay
 * as the app sends them.
 */
import { randomBytes } from 'node:crypto'
import { CHECKUPS, TESTS } from '../catalogue/products'
import { type CompanyRequest, created, Refusal, type Route } from '../server/exchange'
import { jsonText, listOf, mobileNumber, oneOf, optional, readFields, readForm, text } from '../server/fields'
import type { CompanyState } from '../state'
import { type Books, nextId } from '../storage/books'

/** A list of records that name products of the catalogue. */
const productList = (idField: string, products: { masterId: number }[]) => {
  // The ids are compared as strings, so a product with masterId 7 is named by '7'.
  const fields = { [idField]: oneOf(...products.map(({ masterId }) => String(masterId))) }
  const readList = listOf(item => readFields(item, fields))
  return (value: unknown) => readList(jsonText(value))
}

const FORM = {
  number: mobileNumber,
  test_list: optional(productList('test_id', TESTS)),
  panel_list: optional(productList('package_id', CHECKUPS)),
  id: optional(text),
  token: optional(text),
  status: optional(oneOf(1, 3)),
}

/** Unfinished carts. The app sends the whole cart each time, and adds the lead's id once it knows it. */
export function leadRoutes({ books }: CompanyState): Route[] {
  function keep(request: CompanyRequest, isOrdered: boolean) {
    const sent = readForm(request, FORM)
    const known = sent.id === undefined ? undefined : books.leads[sent.id]
    // A stored lead can be changed only with the token it was given when it was made.
    if (sent.id !== undefined && known?.leadsToken !== sent.token)
      throw new Refusal(404, { detail: `There is no lead ${sent.id} with this token.` })

    const lead = known ?? {
      id: nextId(books),
      leadsToken: randomBytes(12).toString('hex'),
      status: 1,
      form: {},
    }
    // The status follows the method: PATCH sets 3, and a later POST sets it back to 1.
    lead.status = isOrdered ? 3 : 1
    // The form is replaced whole, from the raw text parts and not from `sent`, so fields that FORM
    // does not name are kept too. File parts are skipped, and of two parts with one name the last
    // wins.
    lead.form = Object.fromEntries(
      (request.parts ?? []).flatMap(part => ('text' in part ? [[part.name, part.text]] : [])),
    )
    books.leads[lead.id] = lead
    const record = { lead: { id: lead.id, leadsToken: lead.leadsToken } }
    return known ? record : created(record)
  }

  const lead = { host: 'API_HOST', path: '/customer/lead/' } as const
  return [
    { ...lead, method: 'POST', respond: request => keep(request, false) },
    { ...lead, method: 'PATCH', respond: request => keep(request, true) },
  ]
}

/** The leads of customers who asked to be called, the newest first. */
export const callBackRequests = ({ leads }: Books) =>
  Object.values(leads)
    .filter(({ form }) => form['utm_info.utm_content'] === 'assisted_flow')
    .map(({ id, form }) => ({
      id,
      name: form.name,
      number: form.number,
      cityCode: form.city_code,
      channel: /"channel":\s*"([^"]*)"/.exec(form.other_source_meta ?? '')?.[1],
      fileName: form.file_name,
      prescriptionUrl: form.prescription_url,
    }))
    .reverse()
