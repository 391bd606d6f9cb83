/*
 * Signs customers in by a one-time password sent to their mobile number, renews their tokens, and
 * shows or deletes their account. `passwords.send` comes first, then `passwords.use` checks what
 * was typed, and `openSession` issues the tokens by which the later routes know the number. That
 * number is the key to both the customers and the uuids in `books`.
 */
import { randomUUID } from 'node:crypto'
import { empty, Refusal, type Route } from '../server/exchange'
import { anyText, flag, listOf, matching, mobileNumber, optional, readBody, text } from '../server/fields'
import type { TokenPair } from '../sign-in/tokens'
import type { CompanyState } from '../state'

/**
 * Leading zeros count: '0042' passes, '42' does not.
 */
const fourDigits = matching(/^\d{4}$/, 'Enter the four digits.')
/** Android finds the app's SMS by this hash. The app sends one for the first message, and a list for a repeated one. */
const hashes = (value: unknown) => (Array.isArray(value) ? listOf(text)(value) : anyText(value))

/** The tokens for a customer who typed the right one-time password. */
export function openSession(
  { books, tokens }: CompanyState,
  number: string,
): TokenPair & { custom_token: string } {
  // Only the first sign-in of a number makes a uuid; later ones keep it.
  books.uuids[number] ??= randomUUID()
  return { ...tokens.issue(number), custom_token: randomUUID() }
}

export function signInRoutes(state: CompanyState): Route[] {
  const { books, tokens, passwords } = state
  return [
    {
      host: 'AUTH_HOST',
      method: 'POST',
      path: '/user/otp/generate/',
      respond(request) {
        const sent = readBody(request, {
          mobile_number: mobileNumber,
          resend: optional(flag),
          customer_auto_fetch_message: optional(flag),
          auto_fetch_hash: optional(hashes),
        })
        // `resend` may be left out, and the comparison turns undefined into false.
        passwords.send(sent.mobile_number, sent.resend === true)
        return { message: 'The one-time password is on its way.' }
      },
    },
    {
      host: 'AUTH_HOST',
      method: 'POST',
      path: '/user/otp/validate/',
      respond(request) {
        const sent = readBody(request, {
          otp: fourDigits,
          mobile_number: mobileNumber,
          is_firebase_token_required: flag,
        })
        // Must stay ahead of `openSession`: if it throws, no uuid is made and no tokens are
        // issued.
        passwords.use(sent.mobile_number, sent.otp)
        return openSession(state, sent.mobile_number)
      },
    },
    {
      host: 'AUTH_HOST',
      method: 'POST',
      path: '/user/refresh/token/',
      respond: request => tokens.renew(readBody(request, { refresh: text }).refresh),
    },
    {
      host: 'AUTH_HOST',
      method: 'GET',
      path: '/user/',
      respond(request) {
        const number = tokens.holder(request)
        // A number can be signed in without a customer record, and then the email is empty.
        const email = books.customers[number]?.profile.email ?? ''
        return { result: { mobile_number: number, email, uuid: books.uuids[number] } }
      },
    },
    {
      host: 'AUTH_HOST',
      method: 'DELETE',
      path: '/user/:/',
      respond(request, id) {
        const number = tokens.holder(request)
        if (String(books.customers[number]?.id) !== id)
          throw new Refusal(403, { detail: 'Only one’s own account can be deleted.' })
        delete books.customers[number]
        delete books.uuids[number]
        // Orders are stored by their own id, so those of this number are looked up first.
        for (const { id: order } of state.orderBook.ofCustomer(number)) delete books.orders[order]
        // The uuid is gone as well, so a later sign-in with this number starts with a new one.
        tokens.revoke(number)
        return empty
      },
    },
  ]
}
