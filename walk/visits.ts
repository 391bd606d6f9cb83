/*
 * Maps route names to functions that get a screen ready for a visit. Each function receives the
 * company, the signed-in customer and the store, and some first fill the cart, hold slots or
 * change a profile. It returns the params for the route, the words or the wait that prove the
 * screen has its data, and often further steps in `goOn`, which rely on the state that the params
 * and the preparation left behind. Small helpers below the table build the members, reports and
 * addresses that several rows share.
 */
import type { mainStore } from '@/app/store'
import type { CustomerRelation } from '@/core/api/customerRecords'
import { getImportantInvestigations } from '@/core/api/health/healthProfileApi'
import { MEDIA } from '@/core/config/media'
import type { RouteParams } from '@/core/navigation/routes'
import { serializeData } from '@/features/health-profile/member-page/snapshot/serializeData'
import { reviewOf } from '@/features/health-uploads/uploaded-report/reportPages'
import type { Company } from '../services/company'
import type { Customer } from '../services/data/customer'
import { POSITIONS } from '../services/data/knownCustomers'
import { reportAddress } from '../services/orders/links'
import { closeSheet, press, pressAgain, see, seePdf, seeWebPage, type, type Words } from './phone/steps'
import { throughDeletion, throughMemberForm, throughOwnDetails } from './throughAccount'
import { throughTheAddressForm, throughTheMap } from './throughAddresses'
import { couponsForTwoVisits, throughCoupons } from './throughCoupons'
import { downThePage, throughHome } from './throughHome'
import { seeWaves, throughFamilyIntro, throughMemberEditor } from './throughMemberEditor'
import { fillCart, throughMembers } from './throughMembers'
import { throughProductPages } from './throughProductPages'
import { throughProfile } from './throughProfile'
import { throughRecordAdd, throughRecordEdit, throughRecords } from './throughRecords'
import { throughRecordView } from './throughRecordView'
import { prepareTwoVisits, throughSlots } from './throughSlots'
import { prepareHeldSlots, throughSummary } from './throughSummary'
import { throughTheCart } from './throughTheCart'
import { throughTracker } from './throughTracker'
import { throughPrescriptionUpload, throughReportUpload } from './throughUploads'
import { throughPaymentPage, throughTrackingPage } from './throughWebPages'

/**
 * The camera, preview and upload rows open with these two photos, so the counts in their texts
 * follow from the length of this list.
 */
const PHOTOS = ['file:///cache/first-page.jpg', 'file:///cache/second-page.jpg']

/**
 * How the walk opens each screen of a signed-in customer. A row may first change the company or the store. These
 * changes stay for later rows.
 */
export const VISITS: Visits = {
  // Rows may use `relationOf`, `TSH` and `anUploadedReport`, which are constants declared further
  // down, because they read them only when called. Read while the module loads, they would throw.
  HomeContainer: () => ({
    params: { screen: 'Home' },
    shows: 'Search for tests or checkups',
    // The cart's steps begin only when Home's steps have ended. If those fail, the cart's steps
    // don't run.
    goOn: () => throughHome().then(throughTheCart),
  }),
  Tests: () => ({ params: undefined, shows: 'Lab Tests', goOn: () => downThePage('Kidney', 'WHY VELZIN?') }),
  Checkups: () => ({
    params: undefined,
    shows: 'Health Checkups',
    goOn: () => downThePage('Popular Checkups', 'WHY VELZIN?'),
  }),
  Search: () => ({
    params: { activeTab: 'test', autoFocus: true },
    shows: 'Frequently booked tests',
    // One field serves three searches, so the sheet with the included tests is closed before the
    // second one. The button's label turns from "Add" into "Added", so the second press finds it
    // only if the first has taken effect. The last word matches no product and brings up the empty
    // result.
    async goOn() {
      await type('Search tests and checkups', 'heavy metals')
      await press('Add Heavy Metals Panel')
      await pressAgain('Added Heavy Metals Panel')
      await press('View all tests')
      await see(/Tests included$/)
      await closeSheet()
      await type('Search tests and checkups', 'senior')
      await see('Senior Care Checkup')
      await type('Search tests and checkups', 'xylophone')
      await see('No results found!')
    },
  }),
  ProductPage: () => ({
    params: { type: 'checkup', productId: 1003 },
    shows: 'Full Body Checkup',
    goOn: throughProductPages,
  }),
  NewProductPage: () => ({ params: undefined, shows: 'Need Help?' }),
  FilterPage: ({ company }) => ({
    params: {
      data: null,
      tagId: 101,
      title: 'Full Body Checkups',
      description: 'One sample, the whole picture',
      bannerUrl: company.settings.MEDIA_HOST + MEDIA.filteredList,
    },
    shows: 'Basic Health Checkup',
    // Pressing "Remove" undoes the first step, so this product doesn't stay in the cart for later
    // rows.
    async goOn() {
      await press('Add to Cart')
      await pressAgain('Remove')
    },
  }),
  CheckupComparison: () => ({
    params: {},
    shows: 'Compare Full Body Health Checkups',
    // A pattern with `^` fixes the start of a label and leaves its end open: /^Thyroid/ matches
    // "Thyroid" with any text after it. "About" is awaited because the comparison must be there
    // before a part of it can be pressed.
    async goOn() {
      await press('Change Plan')
      await press(/^Basic Health Checkup/, 'checkbox')
      await press(/^Vital Health Checkup/, 'checkbox')
      await press('Compare plans')
      await see('About')
      await press(/^Thyroid/)
      await press('Add to Cart')
      await pressAgain('Remove')
    },
  }),
  // The cart is filled before the params are returned, so the screen finds its products when it
  // opens. The rows for slots and for the summary prepare their state in the same order.
  async MemberDetails() {
    await fillCart()
    return { params: undefined, shows: 'Yes, edit existing order', goOn: throughMembers }
  },
  async SelectSlots() {
    await prepareTwoVisits()
    return { params: undefined, shows: '2 Collections Required', goOn: throughSlots }
  },
  async NewPaymentSummary() {
    await prepareHeldSlots()
    return { params: undefined, shows: 'Sample Collection', goOn: throughSummary }
  },
  AddressMap: () => ({ params: undefined, shows: /Indiranagar, Bengaluru/, goOn: throughTheMap }),
  async SaveAddressPage() {
    await prepareTwoVisits()
    // The title is also the text that the row waits for, so the two must change together. It
    // stands after the spread and would replace a title that came with the position.
    const place = { ...POSITIONS.jayanagar, title: 'Temple View', autofill_location: 'Jayanagar, Bengaluru' }
    const params = { selectedAddress: place, hubDetails: { city_code: 'BLR' } }
    return { params, shows: 'Temple View', goOn: throughTheAddressForm }
  },
  ApplyCouponScreen: async () => ({
    params: await couponsForTwoVisits(),
    shows: 'Available coupons',
    goOn: throughCoupons,
  }),
  PaymentStatusScreen({ company, customer }) {
    // Takes the first paid order in the list. The customer must have one: otherwise `order` is
    // undefined, and reading its id throws before the screen opens.
    const order = company.orders.ofCustomer(customer.mobileNumber).find(({ isPaid }) => isPaid)
    const params = { status: 'loading', oms_request_id: order!.id, token: order!.uuid } as const
    // The screen opens the order's page by itself.
    return { params, shows: 'Payment Successful', goOn: seeWebPage }
  },
  ActiveOrders: () => ({ params: undefined, shows: 'Slot confirmed' }),
  OrderTracker({ company, customer }) {
    // Takes the first order in the list, whatever its status, and passes its uuid as the token.
    // The rows for the details and the tracking page do the same, so all three need a customer
    // with at least one order.
    const [order] = company.orders.ofCustomer(customer.mobileNumber)
    return { params: { id: order!.id, token: order!.uuid }, shows: 'Track Order', goOn: throughTracker }
  },
  OrderDetails({ company, customer }) {
    const [order] = company.orders.ofCustomer(customer.mobileNumber)
    return { params: { id: order!.id, token: order!.uuid }, shows: 'View / Download Invoice' }
  },
  RecordView(given) {
    const report_url = addressOfAReport(given)
    // The date to wait for comes from `created_at`: "2026-03-05T09:00:00" is shown as "05 Mar,
    // 2026".
    const record = { type: 'reports', name: 'My report', report_url, created_at: '2026-03-05T09:00:00' }
    return { params: { record }, shows: '05 Mar, 2026', goOn: throughRecordView }
  },
  TrackingPageWebView({ company, customer }) {
    const [order] = company.orders.ofCustomer(customer.mobileNumber)
    // Here `shows` is a function, so the visit waits for its promise instead of looking for words.
    return { params: { id: order!.id, token: order!.uuid }, shows: seeWebPage, goOn: throughTrackingPage }
  },
  KezReportWebView: () => ({ params: { order: 71018341, city: 'BLR' }, shows: seeWebPage }),
  WebView: ({ company }) => ({
    params: { link: `${company.settings.WEB}/terms` },
    shows: 'Share',
    goOn: throughPaymentPage,
  }),
  OpenLink: ({ company }) => ({ params: { link: `${company.settings.WEB}/privacy-policy` }, shows: 'Back' }),
  HealthProfileCameraScreen: () => ({
    params: { images: PHOTOS },
    shows: 'Photos so far',
    // The screen starts with two photos. One more makes three, and the new one is the third.
    async goOn() {
      await press('Take photo')
      await see('Photo 3 of 3')
    },
  }),
  // The index counts from 0 and the text from 1, so index 1 of two photos shows as "Photo 2 of 2".
  HealthProfileCameraPreviewScreen: () => ({
    params: { images: PHOTOS, index: 1, prescription: true },
    shows: 'Photo 2 of 2',
    async goOn() {
      await press('Rotate right')
      await press('Crop')
      await see('Crop photo')
      await press('Cancel')
    },
  }),
  HealthProfileReportUploadScreen: ({ customer }) => ({
    params: { images: PHOTOS, customer: relationOf(customer, 2004) },
    shows: 'Photo 1 of 2',
    goOn: throughReportUpload,
  }),
  // This row expects a failure: the text it waits for is the screen's error message, not a loaded
  // report.
  HealthProfileLoadingScreen: ({ customer }) => ({
    params: { report_id: '..', customer: relationOf(customer, 2004) },
    shows: 'Something went wrong, please try again',
  }),
  HealthProfilePrescriptionUploadScreen: ({ customer }) => ({
    params: { images: PHOTOS, customer: relationOf(customer, 2004) },
    shows: 'Patient Name',
    goOn: throughPrescriptionUpload,
  }),
  HealthProfileSelfNoteScreen: ({ customer }) => ({
    params: {
      customer: relationOf(customer, 2004),
      edit: true,
      notesData: { id: 7303, title: 'No sugar', note: '<p>Slept well</p>', asset_urls: [PHOTOS[0]!] },
    },
    shows: 'Photo 1 of 1',
    // The note's title goes in as "No sugar" and is expected as "No Sugar" after saving, so the
    // last step must use the capitals that the screen shows.
    async goOn() {
      await press('Formatting')
      await press('Bold', 'checkbox')
      await press('Insert link')
      await type('Web address', 'example.com')
      await press('Insert')
      await press('Add photos from the gallery')
      await press('Remove photo 1')
      await press('Save')
      await see('No Sugar')
    },
  }),
  HealthProfileSelfTestScreen: ({ customer }) => ({
    params: { customer: relationOf(customer, 2004) },
    shows: 'Self Test',
    // The space at the start of the last pattern demands words before "Health Records", as in
    // "Your Spouse's Health Records". The bare heading of the Records tab wouldn't match.
    async goOn() {
      await press(/^Date/)
      await type('Value', '104')
      await press(/^Blood Sugar Type/)
      await press('FBS: Fasting Blood Sugar', 'radio')
      await press('Save')
      await see(/ Health Records$/)
    },
  }),
  HealthProfileIntroScreen: () => ({
    params: undefined,
    shows: 'Take control of your family’s health',
    goOn: throughFamilyIntro,
  }),
  HealthProfileMenuScreen: () => ({ params: undefined, shows: seeWaves }),
  HealthProfileEditMemberScreen: ({ customer }) => ({
    params: { userId: customer.members[1]!.id },
    shows: 'Full Name',
    goOn: throughMemberEditor,
  }),
  HealthProfilePage: ({ customer }) => ({
    params: { customer: relationOf(customer, 2001) },
    shows: 'Search for Parameters',
    // The radio's label begins with a date and a colon, such as "5 Mar 2026: ", so the pattern
    // doesn't depend on the day or the value. The sheet has to be closed before the tabs behind it
    // can be pressed. The page opens for member 2001, and the spouse's heading at the end proves
    // that it has switched to another member.
    async goOn() {
      await press(/^Trend of /)
      await press(/^\d+ \w+ \d{4}: /, 'radio')
      await press('Quick Actions')
      await press('Upload a Prescription')
      await see('Take a Photo')
      await closeSheet()
      await press(/Records$/, 'tab')
      await see('View PDF')
      await press(/^DOCTOR PRESCRIPTION/, 'tab')
      await press('Switch member')
      await press(/^Arjun Nair/, 'radio')
      await see("Your Spouse's Health Records")
    },
  }),
  HealthProfileRecordView: () => ({
    params: undefined,
    shows: 'Dr Sunita Kamath',
    async goOn() {
      await press('Bookmarks', 'tab')
      await press('All Members', 'tab')
      await press(/^Arjun Nair/, 'radio')
      await press('+ Add doctor')
      await see('Add New Doctor')
      await closeSheet()
    },
  }),
  HealthRecords: () => ({
    params: { tab: 'reports' },
    shows: 'Thyroid report.pdf',
    goOn: throughRecords,
  }),
  RecordAdd: () => ({
    params: { type: 'prescription' },
    shows: 'Add a medical record',
    goOn: throughRecordAdd,
  }),
  RecordEdit: () => ({
    params: {
      record: { id: 7101, name: 'Thyroid report.pdf', type: 'report' },
      successScreen: 'Records',
    },
    shows: 'Thyroid report.pdf',
    goOn: throughRecordEdit,
  }),
  InvoiceScreen: () => ({ params: undefined, shows: 'Invoices' }),
  Profile: () => ({ params: undefined, shows: 'Version-4.2.0', goOn: throughProfile }),
  HealthProfileSettingsScreen: () => ({ params: undefined, shows: 'Version-4.2.0' }),
  Addresses: () => ({ params: undefined, shows: 'Add new address' }),
  HealthProfile: () => ({
    params: { previousScreen: 'HealthProfileEdit' },
    shows: /Kgs$/,
    goOn: () => see('Medicine Allergies'),
  }),
  HealthProfileEdit: () => ({
    params: undefined,
    shows: /Kgs$/,
    async goOn() {
      // The label depends on the customer's diseases: with two chosen it is "2 selected", with
      // none "Select disease". The pattern accepts a single digit, so "12 selected" wouldn't
      // match.
      await press(/^(\d selected|Select disease)$/)
      await see('SELECT DISEASES')
      await press('DONE')
    },
  }),
  GeneralProfileView: () => ({ params: undefined, shows: 'CHILD' }),
  GeneralProfileEdit({ company, customer }) {
    // The visit to the tracker may have set another address.
    const profile = { ...customer.profile, is_email_verified: true }
    // The record changes before the screen opens, so the screen can load a verified email. The
    // spread keeps the other fields of the profile.
    company.customers.change(customer.mobileNumber, { profile })
    return { params: undefined, shows: 'Email verified', goOn: throughOwnDetails }
  },
  // The route takes the relative as JSON text, not as an object. The relationship stands after the
  // spread and so replaces the member's own. In the other order the member's would win.
  FamilyMemberEdit: ({ customer }) => ({
    params: { relative: JSON.stringify({ ...customer.members[1], relationship: '' }) },
    shows: 'Edit Information',
    goOn: throughMemberForm,
  }),
  DeleteAccount: () => ({
    params: undefined,
    shows: 'Deleting your account will',
    goOn: throughDeletion,
  }),
  KezReportPdfScreen: given => ({
    params: { record: { name: 'My report', report_url: addressOfAReport(given) } },
    shows: seePdf,
    // The download is named after the record, with ".pdf" added: "My report" becomes "My
    // report.pdf".
    async goOn() {
      await press('Download')
      await see('Downloading My report.pdf')
    },
  }),
  HealthProfilePrescriptionScreen: given => ({
    params: { assets: [{ type: 'application/pdf', url: addressOfAReport(given) }], title: 'doctor’s words' },
    shows: 'Doctor’s Words',
    goOn: seePdf,
  }),
  HealthProfileLabReportScreen: given => ({
    params: { reportDetails: anUploadedReport(given, 'processing') },
    shows: /^We're processing your report/,
    goOn: seePdf,
  }),
  // The status and the single result lead to "extracted 1 parameter". The row above passes the
  // same report as "processing" and waits for another text. The digital tab is open at first, so
  // the steps go to the PDF and back before they review TSH.
  HealthProfileLabReportWithPdfScreen: given => ({
    params: { reportDetails: anUploadedReport(given, 'complete'), shouldShowDigitalByDefault: true },
    shows: /^We have extracted 1 parameter /,
    async goOn() {
      await press('PDF', 'tab')
      await seePdf()
      await press('Digital', 'tab')
      await press('Review TSH')
      await see('Review Parameter')
    },
  }),
  HealthProfileReviewParametersScreen: given => ({
    params: reviewOf(anUploadedReport(given, 'complete'), TSH),
    shows: 'Review Parameter',
    // The steps stop at the question for a reason and close its sheet without choosing one.
    async goOn() {
      await seePdf()
      await press('Delete')
      await see('Select Reason:')
      await closeSheet()
    },
  }),
  // The screen takes a finished item, not an id. The row therefore loads the first member's values
  // with the app's own API function and shapes them with its serializer. It then takes the first
  // entry of the first section and adds the section's title. With no sections, the destructuring
  // throws.
  async HealthProfileInvestigationDetailScreen({ customer }) {
    const customerRelationId = customer.members[0]!.id
    const values = await getImportantInvestigations(customerRelationId)
    const { title, data } = serializeData(values)[0]!
    return {
      params: {
        item: { ...data[0]!, sectionTitle: title },
        reportDetails: values.vz_reports,
        customerRelationId,
      },
      shows: 'Your History',
      async goOn() {
        await press('Open the report')
        await seePdf()
      },
    }
  },
  NetworkLogs: () => ({ params: undefined, shows: 'Back' }),
}

/** A member as the app hands them from screen to screen. */
const relationOf = ({ members }: Customer, memberId: number): CustomerRelation => {
  // An unknown id doesn't fail. If no member has 2004, the result is `{ id: 2004 }` with an
  // undefined name and relationship, because the id falls back to the one asked for.
  const { id = memberId, name, relationship } = members.find(({ id }) => id === memberId) ?? {}
  return { id, name, relationship }
}

/** The text that shows after a press on each button of the tab bar. */
export const TABS: Record<string, Words> = {
  Tests: 'Choose from a wide range of 2000+ tests',
  Checkups: 'Choose from a wide range of 100+ checkups',
  Records: 'Health Records',
  Profile: 'Add Member',
  Home: 'Search for tests or checkups',
}

/** `customer` is the company's record of the signed-in customer. */
type Given = { company: Company; customer: Customer; store: typeof mainStore }

/**
 * `params` is required even for a route that has none, so such a row writes `params: undefined`.
 */
type Visit<Params> = {
  params: Params
  /** A text or label that shows only when the screen has its data, or a function that waits for that. */
  shows: Words | (() => Promise<unknown>)
  /** Further steps on the screen, such as opening its sheets. Use `press`, `type` and `see` of phone/steps. */
  goOn?: () => Promise<unknown>
}

/**
 * Ties each row to its route: the params of `OrderTracker` are checked against that route's own
 * type, and a name that isn't a route doesn't compile. A route may have no row. A row may return
 * its visit or a promise of it, so a caller must await the result.
 */
type Visits = {
  [Name in keyof RouteParams]?: (given: Given) => Visit<RouteParams[Name]> | Promise<Visit<RouteParams[Name]>>
}

/**
 * The report belongs to the first patient of the first completed order. Without a completed order,
 * reading `patients` throws, so the rows that use this need a customer who has one.
 */
function addressOfAReport({ company, customer }: Given) {
  const order = company.orders.ofCustomer(customer.mobileNumber).find(({ status }) => status === 'completed')!
  return reportAddress({ siteOrigin: company.settings.WEB }, order, order.patients[0]!)
}

/**
 * A value above its range: 5.12 against 0.4 to 4.5. The range is JSON text inside a string, so its
 * inner double quotes must stay. The steps press "Review TSH", which has to change along with the
 * name.
 */
const TSH = {
  id: 1,
  external_report: 7101,
  investigation_name: 'TSH',
  investigation_value: '5.12',
  uom: 'mIU/L',
  page_number: 1,
  is_synced_to_health_profile: true,
  reference_range_text: '{"t": "0.4 - 4.5"}',
}

/**
 * The rows choose just the status. The number of parameters that a screen reports follows from the
 * length of `investigation_results`.
 */
const anUploadedReport = (given: Given, status: string) => ({
  status,
  assets: [{ asset_type: 'application/pdf', link: addressOfAReport(given) }],
  investigation_results: [TSH],
})
