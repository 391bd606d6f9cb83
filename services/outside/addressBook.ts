import type { DeviceContact } from '../../src/platform/device/contacts/addressBook.types'
import { pathOf } from '../hosts'
import type { SITTERS } from '../pictures/scenes/portraits'
import { Refusal, type Route } from '../server/exchange'
import type { CompanyState } from '../state'

type Entry = [
  given: string,
  middle: string,
  family: string,
  numbers: string[],
  picture?: (typeof SITTERS)[number],
]

/** Numbers as people write them, and contacts without a number or a full name. */
const ENTRIES: Entry[] = [
  ['Dr Vivek', '', 'Sharma', ['+91 98450-11223'], 'doctor'],
  ['Amma', '', '', ['094480 55667', '080 2663 4410'], 'grandmother'],
  ['Dr Asha', 'Rani', 'Varma', ['919900112233'], 'scientist'],
  ['Arjun', '', 'Nair', ['98860 40404'], 'father'],
  ['Lotus Clinic', '', 'Reception', ['(011) 2525 1234', '9800000101']],
  ['Nikhil', '', 'Bose', []],
  ['plumber', '', 'Raju', ['7349001122']],
  ['Zoya', '', 'Merchant', ['+91 88840 72210']],
  ['Priya', '', 'London', ['+44 7700 900123']],
  ['Dr Farhan', '', 'Ali', ['(974) 100-2200']],
  ['Gauri', '', 'Sharma', ['6361224488']],
  ['Kiran', '', 'Hegde', ['+919731556070']],
]

/** A browser has no address book, so here is one in place of the phone's. */
type AddressBook = {
  /** Whether the customer lets the app read the contacts. */
  mayBeRead: boolean
  /** Contacts beside the usual ones. */
  more: DeviceContact[]
}

export const newAddressBook = (): AddressBook => ({ mayBeRead: true, more: [] })

const host = 'OUTSIDE_SERVICES_HOST'

export const addressBookRoutes = (state: CompanyState, book: AddressBook): Route[] => [
  {
    host,
    method: 'GET',
    path: '/address-book/',
    respond(): DeviceContact[] {
      if (!book.mayBeRead) throw new Refusal(403, { detail: 'The customer keeps the contacts to herself.' })
      const usual = ENTRIES.map(([givenName, middleName, familyName, numbers, picture], position) => ({
        id: String(position + 1),
        givenName,
        middleName,
        familyName,
        numbers,
        thumbnail: picture ? `${state.origin}${pathOf('MEDIA_HOST')}/portraits/${picture}.svg` : '',
      }))
      return [...usual, ...book.more]
    },
  },
  {
    host,
    method: 'GET',
    path: '/address-book/permission/',
    respond: () => ({ mayBeRead: book.mayBeRead }),
  },
]
