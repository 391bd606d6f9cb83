import type { Order } from './order'

const PEOPLE = [
  { name: 'Sandeep Yadav', number: '9845012201' },
  { name: 'Rekha Pillai', number: '9845012202' },
  { name: 'Imran Shaikh', number: '9845012203' },
  { name: 'Lavanya Gowda', number: '9845012204' },
  { name: 'Joseph Dsouza', number: '9845012205' },
] as const

/** The person who collects an order's samples. It is always the same one. */
export const collectorOf = ({ id }: Order) => PEOPLE[Number(id.slice(3)) % PEOPLE.length] ?? PEOPLE[0]
