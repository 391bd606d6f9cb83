import type { Company } from '../../services/company'
import { KNOWN_NUMBERS, POSITIONS } from '../../services/data/knownCustomers'
import { PARAMETERS } from '../../services/laboratory/parameters'
import { reportAddress } from '../../services/orders/links'
import type { RouteName } from '../../src/core/navigation/routeNames'
import type { RouteParams } from '../../src/core/navigation/routes'
import { asComparisonDocument } from '../../src/features/product-sections/comparison/comparisonPlans'

/**
 * Routes that the bench doesn't open here: screens before the sign-in, screens that are only tabs, and names without a
 * screen.
 */
type Elsewhere =
  | 'Login'
  | 'Signup'
  | 'Otp'
  | 'OnBoarding'
  | 'Loading'
  | 'Home'
  | 'Records'
  | 'AddressMapOld'
  | 'AddressSearchPage'
  | 'AddFamilyMemberScreen'
  | 'FamilyDoctors'
  | 'KezReportScreen'
  // This screen stays empty without the document that "ProductPage" gives it.
  | 'NewProductPage'
type Screens = { [Name in Exclude<RouteName, Elsewhere>]: RouteParams[Name] }

/** Every screen of a signed-in customer, with its parameters. */
export async function everyScreen(company: Company): Promise<Screens> {
  const number = KNOWN_NUMBERS.returning
  const [self, spouse] = company.customers.get(number)!.members
  const { id, name, relationship } = self!
  const customer = { id, name, relationship }
  const orders = company.orders.ofCustomer(number)
  const order = { id: orders[0]!.id, token: orders[0]!.uuid }
  const completed = orders.find(({ status }) => status === 'completed')!
  const report_url = reportAddress({ siteOrigin: company.settings.WEB! }, completed, completed.patients[0]!)
  const images = [`${company.settings.MEDIA_HOST}/heroes/app.svg`]
  const value = { id: 1, investigation_name: 'TSH', investigation_value: '5.12', page_number: 1 }
  const reportDetails = {
    status: 'complete',
    assets: [{ asset_type: 'application/pdf', link: report_url }],
    investigation_results: [value],
  }
  const { id: investigation_id } = PARAMETERS.find(parameter => parameter.name === 'TSH')!
  const plans = await fetch(`${company.settings.CMS_API_HOST}/checkup-comparison/?city_code=BLR`)
  const [checkup1, checkup2] = asComparisonDocument(await plans.json())!.checkups
  return {
    HomeContainer: { screen: 'Records' },
    Tests: undefined,
    Checkups: undefined,
    Search: { activeTab: 'test' },
    ProductPage: { type: 'checkup', productId: 1003 },
    FilterPage: { tagId: 101, title: 'Full Body Checkups', description: '', bannerUrl: '' },
    CheckupComparison: { checkup1, checkup2 },
    MemberDetails: undefined,
    AddressMap: undefined,
    SaveAddressPage: {
      selectedAddress: { ...POSITIONS.jayanagar, title: 'Temple View', autofill_location: 'Jayanagar' },
      hubDetails: { city_code: 'BLR' },
    },
    SelectSlots: undefined,
    NewPaymentSummary: undefined,
    ApplyCouponScreen: { from: 'MemberDetails', voucher: '', orderEstimationDetails: null },
    // With the end of a payment in its parameters, this screen would empty the cart.
    PaymentStatusScreen: undefined,
    ActiveOrders: undefined,
    OrderTracker: order,
    OrderDetails: order,
    TrackingPageWebView: order,
    KezReportWebView: { order: 71018341, city: 'BLR' },
    WebView: { link: `${company.settings.WEB}/terms` },
    OpenLink: { link: `${company.settings.WEB}/privacy-policy` },
    Profile: undefined,
    HealthProfileSettingsScreen: undefined,
    GeneralProfileView: undefined,
    GeneralProfileEdit: undefined,
    FamilyMemberEdit: { relative: JSON.stringify(spouse) },
    Addresses: undefined,
    DeleteAccount: undefined,
    NetworkLogs: undefined,
    HealthRecords: { tab: 'reports' },
    HealthProfile: undefined,
    HealthProfileEdit: undefined,
    InvoiceScreen: undefined,
    RecordView: { record: { type: 'reports', name: 'My report', report_url } },
    RecordAdd: { type: 'prescription' },
    RecordEdit: { record: { id: 7101, name: 'Thyroid report.pdf', type: 'report' } },
    HealthProfileIntroScreen: undefined,
    HealthProfileMenuScreen: undefined,
    HealthProfilePage: { customer },
    HealthProfileRecordView: undefined,
    HealthProfileEditMemberScreen: { userId: spouse!.id },
    HealthProfileInvestigationDetailScreen: {
      item: { sectionTitle: 'Bookmarks', master_investigation_detail: { investigation_id } },
      customerRelationId: id,
    },
    HealthProfileCameraScreen: undefined,
    HealthProfileCameraPreviewScreen: { images },
    HealthProfileReportUploadScreen: { images, customer },
    HealthProfilePrescriptionUploadScreen: { images, customer },
    HealthProfileLoadingScreen: { report_id: company.addLongReport(number, id, 5), customer },
    HealthProfileLabReportScreen: { reportDetails: { ...reportDetails, status: 'processing' } },
    HealthProfileLabReportWithPdfScreen: { reportDetails },
    HealthProfileReviewParametersScreen: { item: value, assetType: 'pdf', pdfUrl: report_url, pdfNumber: 1 },
    HealthProfilePrescriptionScreen: { assets: [{ type: 'application/pdf', url: report_url }] },
    KezReportPdfScreen: { record: { name: 'My report', report_url } },
    HealthProfileSelfNoteScreen: { customer },
    HealthProfileSelfTestScreen: { customer },
  }
}
