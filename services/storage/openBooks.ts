/*
 * Loads the stored books or makes new ones, and returns them with a function that writes them back
 * as JSON. The books are one object, and changes made to it in place reach the disk only when save
 * is called. The given customers count only for new books; stored books keep their own.
 */
import { randomUUID } from 'node:crypto'
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import type { Customer } from '../data/customer'
import { KNOWN_NUMBERS } from '../data/knownCustomers'
import { knownOrders } from '../data/knownOrders'
import { fillHealthFile } from '../data/knownRecords'
import type { Books } from './books'

const VERSION = 6

/** Opens the books of an earlier run, or new ones. Without a file they live as long as the process. */
export function openBooks(file: string | undefined, customers: Customer[], now: number) {
  const fresh: Books = {
    uuids: {},
    customers: Object.fromEntries(customers.map(customer => [customer.mobileNumber, customer])),
    accessTokens: {},
    refreshTokens: {},
    leads: {},
    orders: {},
    signingKey: randomUUID(),
    lastId: 50_000,
  }
  const keeper = fresh.customers[KNOWN_NUMBERS.returning]
  if (keeper) fillHealthFile(keeper, now)
  const books = (file && readBooks(file)) || fresh
  // A known order is put in afresh at each start, unless the stored one under its id has isSample
  // false.
  for (const order of knownOrders(books.customers, now))
    if (books.orders[order.id]?.isSample !== false) books.orders[order.id] = order
  if (!file) return { books, save: () => undefined }

  // The JSON text is never empty, so the first save always writes.
  let written = ''
  return {
    books,
    save() {
      const text = JSON.stringify({ version: VERSION, books })
      if (text === written) return
      // A crash in the middle of writing leaves the old file whole.
      mkdirSync(path.dirname(file), { recursive: true })
      writeFileSync(`${file}.new`, text)
      renameSync(`${file}.new`, file)
      written = text
    },
  }
}

function readBooks(file: string): Books | undefined {
  if (!existsSync(file)) return undefined
  try {
    const stored = JSON.parse(readFileSync(file, 'utf8')) as { version: number; books: Books }
    // Books of another version count as missing: new ones are opened, and the first save replaces
    // the file.
    return stored.version === VERSION ? stored.books : undefined
  } catch {
    throw new Error(`${file} can't be read. Delete it, and the company starts afresh.`)
  }
}
