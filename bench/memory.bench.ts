import { cartWithAddress, ITEMS } from '../e2e/slots/slotSteps'
import { button } from '../e2e/support/button'
import type { Company } from '../services/company'
import { KNOWN_NUMBERS } from '../services/data/knownCustomers'
import { reportAddress } from '../services/orders/links'
import type { RouteParams } from '../src/core/navigation/routes'
import { bench } from './support/bench'
import { closeScreens, openScreen } from './support/screens'

const WALKS = 3
/** A screen has drawn its answers by then. */
const STAY_MS = 800

const PHOTO =
  'data:image/svg+xml,%3Csvg xmlns="http://www.w3.org/2000/svg" width="600" height="800"%3E%3Crect width="600" height="800" fill="teal"/%3E%3C/svg%3E'

type Screens = { [Name in keyof RouteParams]?: RouteParams[Name] }

/** Everything that opens above the tabs, with what it shows for the returning customer. */
function screensFor(company: Company): Screens {
  const orders = company.orders.ofCustomer(KNOWN_NUMBERS.returning)
  const done = orders.find(({ status }) => status === 'completed')!
  const report_url = reportAddress({ siteOrigin: company.settings.WEB }, done, done.patients[0]!)
  const order = { id: orders[0]!.id, token: orders[0]!.uuid }
  const { members } = company.customers.get(KNOWN_NUMBERS.returning)!
  const [{ id, name, relationship }] = members as [(typeof members)[number]]
  const customer = { id, name, relationship }
  const images = [PHOTO, PHOTO]
  const value = {
    id: 1,
    external_report: 7101,
    investigation_name: 'TSH',
    investigation_value: '5.12',
    uom: 'mIU/L',
    page_number: 1,
    reference_range_text: '{"t": "0.4 - 4.5"}',
  }
  const assets = [{ asset_type: 'application/pdf', link: report_url }]
  const reportDetails = { status: 'complete', assets, investigation_results: [value] }
  const place = {
    latitude: 12.9719,
    longitude: 77.6412,
    title: 'Temple View',
    autofill_location: 'Indiranagar',
  }

  return {
    Search: undefined,
    ProductPage: { type: 'checkup', productId: 1003 },
    NewProductPage: { type: 'test', productId: 2040 },
    Checkups: undefined,
    Tests: undefined,
    FilterPage: { data: null, tagId: 101, title: 'Full Body Checkups' },
    Profile: undefined,
    HealthProfileSettingsScreen: undefined,
    MemberDetails: undefined,
    AddressMap: undefined,
    SaveAddressPage: { selectedAddress: place, hubDetails: { city_code: 'BLR' } },
    SelectSlots: undefined,
    NewPaymentSummary: undefined,
    PaymentStatusScreen: { status: 'loading', oms_request_id: order.id, token: order.token },
    ApplyCouponScreen: { from: 'MemberDetails', voucher: '', orderEstimationDetails: null },
    OrderTracker: order,
    InvoiceScreen: undefined,
    ActiveOrders: undefined,
    KezReportWebView: { order: done.id, city: 'BLR' },
    TrackingPageWebView: order,
    HealthProfilePage: { customer },
    HealthProfileCameraScreen: { images },
    HealthProfileCameraPreviewScreen: { images },
    HealthProfileMenuScreen: undefined,
    HealthProfileReportUploadScreen: { images, customer },
    HealthProfileIntroScreen: undefined,
    HealthProfileLabReportScreen: { reportDetails: { ...reportDetails, status: 'processing' } },
    HealthProfilePrescriptionUploadScreen: { images, customer },
    HealthProfileSelfNoteScreen: { customer },
    HealthProfileSelfTestScreen: { customer },
    HealthProfileLabReportWithPdfScreen: { reportDetails, shouldShowDigitalByDefault: false },
    HealthProfileEditMemberScreen: { userId: id },
    HealthProfileLoadingScreen: { report_id: '7101', customer },
    HealthProfilePrescriptionScreen: {
      assets: [{ type: 'application/pdf', url: report_url }],
      title: 'Words',
    },
    HealthProfileRecordView: undefined,
    KezReportPdfScreen: { record: { name: 'My report', report_url } },
    CheckupComparison: {},
    HealthRecords: { tab: 'reports' },
    RecordView: {
      record: { type: 'reports', name: 'My report', report_url, created_at: '2026-03-05T09:00:00' },
    },
    HealthProfile: undefined,
    HealthProfileEdit: undefined,
    Addresses: undefined,
    DeleteAccount: undefined,
    FamilyMemberEdit: { relative: JSON.stringify(members[1]) },
    GeneralProfileEdit: undefined,
    GeneralProfileView: undefined,
    RecordAdd: { type: 'prescription' },
    OrderDetails: order,
    OpenLink: { link: `${company.settings.WEB}/privacy-policy` },
    NetworkLogs: undefined,
  }
}

bench('walks over all screens', async ({ app, company, page, meter, note }) => {
  bench.setTimeout(600_000)
  await app.open({ as: 'returning', ...cartWithAddress([ITEMS.fasting, ITEMS.afterMeal]) })
  await button(page, 'Proceed').waitFor()
  const screens = Object.entries(screensFor(company))

  const memory: number[] = []
  for (let walk = 0; walk < WALKS; walk++) {
    for (const [name, params] of screens) {
      await openScreen(page, name, params)
      await page.waitForTimeout(STAY_MS)
      await closeScreens(page)
    }
    for (const name of ['Tests', 'Checkups', 'Home']) await app.tab(name).click()
    memory.push(await meter.memoryMb())
  }
  note('memory after the first walk (MB)', memory[0]!)
  note('after the third (times as much)', memory.at(-1)! / memory[0]!, { atMost: 1.1 })
})
