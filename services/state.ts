import type { OneTimePasswords } from './accounts/oneTimePasswords'
import type { Tokens } from './accounts/tokens'
import type { VerificationMails } from './accounts/verificationMails'
import type { Books } from './books'
import type { City } from './data/cities'
import type { KeptFiles } from './keptFiles'
import type { OrderBook } from './orders/orderBook'
import type { OrderDesk } from './orders/orderDesk'
import type { SlotBook } from './scheduler/slotBook'

/** What the endpoints of one company share. */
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
