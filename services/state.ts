import type { City } from './data/cities'
import type { OrderBook } from './orders/orderBook'
import type { OrderDesk } from './orders/orderDesk'
import type { SlotBook } from './scheduler/slotBook'
import type { OneTimePasswords } from './sign-in/oneTimePasswords'
import type { Tokens } from './sign-in/tokens'
import type { VerificationMails } from './sign-in/verificationMails'
import type { Books } from './storage/books'
import type { KeptFiles } from './storage/keptFiles'

/** The parts that the endpoints of one company share. */
export type CompanyState = {
  books: Books
  files: KeptFiles
  tokens: Tokens
  passwords: OneTimePasswords
  mails: VerificationMails
  cities: City[]
  slotBook: SlotBook
  orderBook: OrderBook
  orderDesk: OrderDesk
  /** Codes of the cities whose orders are paid behind a link, not inside the app. */
  linkCities: Set<string>
  /** Address of the port that serves the API. */
  origin: string
  /** Address of the web site. */
  siteOrigin: string
  now(): number
}
