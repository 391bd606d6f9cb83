import type { PushMessage } from '../src/platform/outside/push.types'
import { addressRoutes } from './api/addressRoutes'
import { customerWith } from './api/caller'
import { catalogueRoutes } from './api/catalogueRoutes'
import { checkoutRoutes } from './api/checkoutRoutes'
import { customerRoutes } from './api/customerRoutes'
import { doctorRoutes } from './api/doctorRoutes'
import { estimationRoutes } from './api/estimationRoutes'
import { familyRoutes } from './api/familyRoutes'
import { healthRoutes } from './api/health/healthRoutes'
import { callBackRequests, leadRoutes } from './api/leadRoutes'
import { mapRoutes } from './api/mapRoutes'
import { mediaRoutes } from './api/mediaRoutes'
import { orderRoutes } from './api/orderRoutes'
import { placeRoutes } from './api/placeRoutes'
import { prescriptionRoutes } from './api/prescriptionRoutes'
import { productPageRoutes } from './api/productPageRoutes'
import { openSession, signInRoutes } from './api/signInRoutes'
import { slotRoutes } from './api/slotRoutes'
import { homeWithAccount } from './control/accountBanners'
import { controlRoutes } from './control/controlRoutes'
import { homeWithOrders } from './control/orderBanners'
import { REPORT_TIMES } from './control/orderDeskRoutes'
import { CITIES } from './data/cities'
import type { Customer } from './data/customer'
import { knownCustomers } from './data/knownCustomers'
import { personWith } from './health/people'
import { addLongReport, endReading, uploadedReports } from './health/uploadedReports'
import { CONTROL_PATH, findService, settingsFor } from './hosts'
import { verificationAddress } from './orders/links'
import { OrderBook } from './orders/orderBook'
import { OrderDesk } from './orders/orderDesk'
import { addressBookRoutes } from './outside/addressBook'
import { openOutsideServices, outsideRoutes } from './outside/outsideServices'
import { fileRoutes } from './pages/filePage'
import { linkRoutes } from './pages/linkRoutes'
import { orderPages } from './pages/orderPages'
import { uploadedFileRoutes } from './pages/uploadedFiles'
import { webRoutes } from './pages/webRoutes'
import { type PaymentEvent, paymentRoutes, sendPaymentEvent } from './payments/paymentRoutes'
import { SlotBook } from './scheduler/slotBook'
import type { CompanyRequest } from './server/exchange'
import { Faults } from './server/faults'
import { RequestLog } from './server/requestLog'
import { createRouter } from './server/routes'
import { listen } from './server/service'
import { OneTimePasswords } from './sign-in/oneTimePasswords'
import { Tokens } from './sign-in/tokens'
import { VerificationMails } from './sign-in/verificationMails'
import type { CompanyState } from './state'
import { openKeptFiles } from './storage/keptFiles'
import { openBooks } from './storage/openBooks'

type CompanyOptions = {
  /** 0, or nothing: any free port. */
  port?: number
  pagesPort?: number
  /** The file that keeps tokens, customers and everything else for the next start. */
  stateFile?: string
  now?: () => number
  /** New orders go on by themselves. Otherwise they wait until somebody moves them. */
  ordersMove?: boolean
  onOneTimePassword?: (mobileNumber: string, code: string) => void
  onVerificationMail?: (email: string, link: string) => void
}

export type Company = Awaited<ReturnType<typeof startCompany>>

/** One company: its own data set on its own ports, so that many run side by side. */
export async function startCompany(options: CompanyOptions = {}) {
  const { port = 0, pagesPort = 0, stateFile, onOneTimePassword } = options
  let passedMs = 0
  const now = () => (options.now ?? Date.now)() + passedMs
  const { books, save } = openBooks(stateFile, knownCustomers(), now())
  const log = new RequestLog()
  const faults = new Faults()
  const outside = openOutsideServices()
  let changes = 0
  // The value only has to differ from the last one: then the app asks for the order again.
  const orderBook = new OrderBook({
    books,
    now,
    isMoving: options.ordersMove,
    onChange: ({ uuid }) => outside.realtime.set(`/orders/${uuid}`, { changedAt: now(), change: ++changes }),
  })
  const slotBook = new SlotBook(now, (hubId, startsAt) => orderBook.visitsAt(hubId, startsAt))
  const orderDesk = new OrderDesk(orderBook, slotBook, now)
  const state: CompanyState = {
    books,
    files: openKeptFiles(stateFile),
    tokens: new Tokens(books, now),
    passwords: new OneTimePasswords(now, onOneTimePassword),
    mails: new VerificationMails(now, ({ email, key }) =>
      options.onVerificationMail?.(email, verificationAddress(state, key)),
    ),
    cities: structuredClone(CITIES),
    slotBook,
    orderBook,
    orderDesk,
    linkCities: new Set(['NOA']),
    origin: '',
    siteOrigin: '',
    now,
  }

  const answer = createRouter([
    ...signInRoutes(state),
    ...customerRoutes(state),
    ...familyRoutes(state),
    ...addressRoutes(state),
    ...doctorRoutes(state),
    ...healthRoutes(state),
    ...orderRoutes(state),
    ...placeRoutes(state),
    ...mapRoutes(),
    ...slotRoutes(state),
    ...catalogueRoutes(state),
    ...productPageRoutes(state),
    ...leadRoutes(state),
    ...estimationRoutes(state),
    ...checkoutRoutes(state),
    ...paymentRoutes(state, outside.stream),
    ...prescriptionRoutes(state),
    ...mediaRoutes(),
    ...outsideRoutes(outside),
    ...addressBookRoutes(state, outside.addressBook),
    ...linkRoutes(state),
    ...uploadedFileRoutes(state),
    ...orderPages(state),
    ...fileRoutes(state),
    ...webRoutes(),
    ...controlRoutes({ state, outside, log, faults }),
  ])
  const answerAndSave = async (request: CompanyRequest) => {
    const reply = await answer(request)
    if (request.method !== 'GET') save()
    return reply
  }
  const services = await listen(port, {
    log,
    faults,
    now,
    locate: findService,
    async answer(request, exchange) {
      if (request.host === 'OUTSIDE_SERVICES_HOST' && request.path === '/events/') {
        outside.stream.open(exchange.response, exchange.request.headers['last-event-id']?.toString())
        return 'streaming'
      }
      return answerAndSave(request)
    },
  })
  const pages = await listen(pagesPort, {
    log,
    faults,
    now,
    locate: path => ({ host: 'WEB', path }),
    answer: answerAndSave,
  })
  state.origin = services.origin
  state.siteOrigin = pages.origin
  const clock = setInterval(() => {
    orderDesk.goOn()
    // A link that somebody opened may have changed something, too.
    save()
  }, 1000)

  return {
    /** All settings, for the app's config.js. */
    settings: {
      ...settingsFor({ services: services.origin, pages: pages.origin }),
      UPDATES_PUBLIC_KEY: outside.update.publicKey,
    },
    controlPage: `${services.origin}${CONTROL_PATH}/`,
    now,
    /** Moves the company's clock on. Orders stay where they are, unless they go on by themselves. */
    letPass(ms: number) {
      passedMs += ms
    },
    log,
    faults,
    cities: state.cities,
    analytics: outside.analytics,
    remoteConfig: outside.remoteConfig,
    realtime: outside.realtime,
    update: outside.update,
    push: (message: PushMessage) => outside.stream.send('push', { message }),
    /** Conversion data: where this installation came from. */
    install: (data: object) => outside.stream.send('install', data),
    openLink: (payload: object) => outside.stream.send('deep-link', payload),
    /** One of the engagement service's own events. */
    engage: (name: string, data: unknown) => outside.stream.send('engagement', { name, data }),
    callBackRequests: () => callBackRequests(books),
    tokens: state.tokens,
    slotBook: state.slotBook,
    /**
     * Ends the reading of a customer's newest uploaded report at once; otherwise it completes after 20 seconds. An upload
     * must hold real pictures or a real PDF, and has eight values on each of its pages.
     */
    endReading(mobileNumber: string, outcome: 'complete' | 'failed') {
      const newest = uploadedReports(state).find(({ customer }) => customer.mobileNumber === mobileNumber)
      if (!newest) throw new Error(`${mobileNumber} has uploaded no report.`)
      endReading(newest.report, outcome)
      save()
    },
    /**
     * Gives a member a PDF of so many pages with eight values on each, up to 200 values of 13 profiles, as if it had been
     * uploaded and read. Gives back the number that the app opens it by.
     */
    addLongReport(mobileNumber: string, memberId: number, pages: number) {
      const customer = customerWith(state, mobileNumber)
      return addLongReport(state, customer, personWith(customer, memberId), pages)
    },
    orders: orderBook,
    orderDesk,
    /** Whether trackers show when each report is due. undefined removes the setting. */
    showReportTat: (isShown: boolean | undefined) => outside.realtime.set(REPORT_TIMES, isShown),
    /** Home gets a banner for each order of a customer, which opens its tracker. The app reads it when it starts. */
    offerTrackers: (mobileNumber: string) =>
      outside.remoteConfig.set('HOMEPAGE_CONFIG', homeWithOrders(state, mobileNumber)),
    /** Home gets a banner for each of the account's screens that nothing else opens. */
    offerAccountScreens: () => outside.remoteConfig.set('HOMEPAGE_CONFIG', homeWithAccount(state.origin)),
    /** The contacts of the phone. */
    addressBook: outside.addressBook,
    linkCities: state.linkCities,
    /** Sends an event of the payment SDK. There are more than those about a payment's end. */
    tellOfPayment: (event: PaymentEvent) => sendPaymentEvent(outside.stream, event),
    /** The link of the newest message to this address. */
    verificationLinkFor(email: string) {
      const mail = state.mails.sent.find(each => each.email === email)
      return mail && verificationAddress(state, mail.key)
    },
    otpFor: (mobileNumber: string) => state.passwords.codeFor(mobileNumber),
    /** The tokens that a customer gets for a right one-time password. */
    signIn(mobileNumber: string) {
      const session = openSession(state, mobileNumber)
      save()
      return session
    },
    customers: {
      get: (mobileNumber: string): Customer | undefined => books.customers[mobileNumber],
      all: (): Customer[] => Object.values(books.customers),
      change(mobileNumber: string, fields: Partial<Customer>) {
        const customer = books.customers[mobileNumber]
        if (!customer) throw new Error(`There is no customer ${mobileNumber}.`)
        Object.assign(customer, fields)
        save()
      },
    },
    async close() {
      clearInterval(clock)
      save()
      await Promise.all([services.close(), pages.close()])
    },
  }
}
