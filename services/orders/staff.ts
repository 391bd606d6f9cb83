import type { CompanyState } from '../state'
import type { Order } from './order'

const PEOPLE = [
  ['Sandeep Yadav', '9845012201'],
  ['Rekha Pillai', '9845012202'],
  ['Imran Shaikh', '9845012203'],
  ['Lavanya Gowda', '9845012204'],
  ['Joseph Dsouza', '9845012205'],
  ['Manjula Hegde', '9845012206'],
] as const

export const trackingLink = ({ siteOrigin }: CompanyState, { id, uuid }: Order) =>
  `${siteOrigin}/visit/${id}/${uuid}`

export const feedbackLink = ({ siteOrigin }: CompanyState, { id, uuid }: Order) =>
  `${siteOrigin}/visit/${id}/${uuid}/feedback`

/** Who collects the samples of an order: always the same person. */
export function staffFor(state: CompanyState, order: Order) {
  const [name, number] = PEOPLE[Number(order.id.slice(3)) % PEOPLE.length] ?? PEOPLE[0]
  return {
    tervoName: name,
    tervoMobileNumber: number,
    trackingLink: trackingLink(state, order),
    tervoFeedbackLink: feedbackLink(state, order),
  }
}
