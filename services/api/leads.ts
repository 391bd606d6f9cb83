/*
 * Takes a cart sent as a form, checks it against the catalogue and keeps it in `books.leads`. POST
 * and PATCH on the same path both run `keep` and differ only in the status they leave, 1 or 3. A
 * request without an id starts a new lead and answers with its id and `leadsToken`, which the app
 * sends back to continue that lead.
 */
import { randomBytes } from 'node:crypto'
import { nextId } from '../books'
import { CHECKUPS, TESTS } from '../data/products'
import { type CompanyRequest, created, Refusal, type Route } from '../server/exchange'
import { jsonText, mobileNumber, oneOf, optional, readForm, text } from '../server/fields'
import type { CompanyState } from '../state'

/**
 * Ids are held as text because `refuseUnknownItems` accepts only strings: an item with the number
 * 7 is refused even if the catalogue has an id 7.
 */
const testIds = new Set(TESTS.map(({ id }) => String(id)))
const checkupIds = new Set(CHECKUPS.map(({ id }) => String(id)))

const FORM = {
  number: mobileNumber,
  test_list: optional(jsonText),
  panel_list: optional(jsonText),
  id: optional(text),
  token: optional(text),
  status: optional(oneOf(1, 3)),
}

function refuseUnknownItems(name: string, items: unknown, idField: string, known: Set<string>) {
  if (items === undefined) return
  // A null entry, or one without the field, gives undefined here instead of throwing.
  const ids = Array.isArray(items)
    ? items.map(item => (item as Record<string, unknown> | null)?.[idField])
    : [items]
  const strange = ids.find(id => typeof id !== 'string' || !known.has(id))
  // `find` gives undefined both when nothing is strange and when the strange id is itself
  // undefined, so a missing id needs the second check. An empty list passes.
  if (strange !== undefined || ids.includes(undefined))
    throw new Refusal(400, { [name]: [`Expected a list of {${idField}} with ids of the catalogue.`] })
}

/** Unfinished carts. The app sends the whole cart each time, and names the lead as soon as it knows it. */
export function leadRoutes({ books }: CompanyState): Route[] {
  function keep(request: CompanyRequest, isOrdered: boolean) {
    const sent = readForm(request, FORM)
    refuseUnknownItems('test_list', sent.test_list, 'test_id', testIds)
    refuseUnknownItems('panel_list', sent.panel_list, 'package_id', checkupIds)
    const known = sent.id === undefined ? undefined : books.leads[sent.id]
    if (sent.id !== undefined && known?.leadsToken !== sent.token)
      throw new Refusal(404, { detail: `There is no lead ${sent.id} with this token.` })

    const lead = known ?? {
      id: nextId(books),
      leadsToken: randomBytes(12).toString('hex'),
      status: 1,
      form: {},
    }
    lead.status = isOrdered ? 3 : 1
    // The stored form is replaced, not merged: a field left out this time is gone. Values stay raw
    // text, parts without text are skipped, and the last of two equal names wins.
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
