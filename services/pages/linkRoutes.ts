/*
 * Answers links for a visit, for feedback and for verifying a mail address, each with a key in its
 * path. An order link must match both the order's id and its key before the page is built. The
 * mail link looks its key up among the sent mails instead, then marks the customer's address as
 * verified. A link that matches nothing gets the not-found page.
 */
import { keyTo } from '../orders/links'
import type { Route } from '../server/exchange'
import { anyText, oneOf, readForm } from '../server/fields'
import type { CompanyState } from '../state'
import { escapeHtml } from './html'
import { notFound, page, pageShell } from './shell'
import { feedbackPage, visitPage } from './visitPages'

const host = 'WEB'

/** The pages whose links reach a customer by the app or by mail. They open without signing in. */
export function linkRoutes(state: CompanyState): Route[] {
  const { books, mails, orderBook } = state

  // The key is compared with the one for this thing, so each route has to name its own: 'visit' or
  // 'feedback'.
  const findOrder = (id: string, thing: string, key: string) =>
    orderBook.all().find(order => order.id === id && keyTo(order, thing) === key)

  return [
    {
      host,
      method: 'GET',
      path: '/visit/:/:',
      respond(_request, id = '', key = '') {
        const order = findOrder(id, 'visit', key)
        return order ? page(visitPage(state, order)) : notFound()
      },
    },
    {
      host,
      method: 'GET',
      path: '/feedback/:/:',
      respond(_request, id = '', key = '') {
        const order = findOrder(id, 'feedback', key)
        return order ? page(feedbackPage(order)) : notFound()
      },
    },
    {
      host,
      method: 'POST',
      path: '/feedback/:/:',
      respond(request, id = '', key = '') {
        const order = findOrder(id, 'feedback', key)
        if (!order) return notFound()
        const feedback = readForm(request, { stars: oneOf(1, 2, 3, 4, 5), words: anyText })
        // The first feedback stays. A form that is sent again shows the page but changes nothing.
        if (!order.feedback) orderBook.change(order, { feedback })
        return page(feedbackPage(order))
      },
    },
    {
      host,
      method: 'GET',
      path: '/verify-email/:',
      respond(_request, key = '') {
        const mail = mails.find(key)
        const customer = mail && books.customers[mail.mobileNumber]
        // The customer may have another address by now. A link mailed to the former one then
        // verifies nothing.
        if (!customer || customer.profile.email !== mail.email) return notFound()
        customer.profile = { ...customer.profile, is_email_verified: true }
        // Followers are told after the profile is replaced, so that they find the address already
        // verified.
        orderBook.ofCustomer(mail.mobileNumber).forEach(order => orderBook.tellFollowers(order))
        return page(
          pageShell(
            'Verified',
            `<h1>Your address is verified</h1><p class="lead">Your reports go to ${escapeHtml(mail.email)}.</p>`,
          ),
        )
      },
    },
  ]
}
