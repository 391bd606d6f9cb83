/*
 * Declares the screens of a signed-in customer and registers them on the root stack. Most are
 * wrapped here around a dynamic import, so that their code can load apart from this module; a few
 * wrappers are shared with other modules. A row ties a route name to such a wrapper and its
 * options. The rows form two lists: `LoggedInRoutes` turns both into stack screens, while
 * `mainFlowScreens` offers the wrappers of the first list alone. The wrappers are made once, at
 * module level, because React would mount a screen anew if its component changed between two
 * drawings.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import type { ReactElement } from 'react'
import { loadedAhead, loadedOnFirstUse } from '@/app/routes/lazyScreens'
import type { RootStackNavigator } from '@/app/routes/rootStack'
import {
  CheckupsCategoryPage,
  HealthProfileRecordView,
  HomePage,
  Profile,
  TestsCategoryPage,
  WebViewLocal,
} from '@/app/routes/sharedScreens'
import { RouteNames, type RouteName } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { waitIdOf } from '@/features/health-uploads/report-upload/waitId'
import { Colors } from '@/ui/kit/colors'
import type { LazyComponent, Loadable } from '@/ui/loading/lazyComponent'

/** The first screen of the group. The page on its first tab is fetched at the same time. */
export const HomeContainer = loadedAhead(async () => {
  // Both loads start together, and the container counts as loaded only when the page has come,
  // too. If either fails, the whole load fails. Only the container is taken from the results.
  const [container] = await Promise.all([import('@/app/tabs/HomeContainer'), HomePage.load()])
  return container.HomeContainer
})

/**
 * Each import has its path as a literal, because the bundler must find it while it builds the app.
 * A helper that got the path in a variable wouldn't do.
 */
const Search = loadedAhead(async () => (await import('@/features/catalogue/search/Search')).Search)
/**
 * The type argument is the name of the route, which may differ from that of the component, as for
 * `EditMemberScreen` below. It fixes the properties that the screen gets, and `row` checks them
 * against the route that the screen is registered for.
 */
const ProductPage = loadedAhead<ScreenProps<'ProductPage'>>(
  async () => (await import('@/features/product-page/ProductPage')).ProductPage,
)
const NewProductPage = loadedAhead<ScreenProps<'NewProductPage'>>(
  async () => (await import('@/features/product-page/content-page/NewProductPage')).NewProductPage,
)
const FilterPage = loadedAhead(
  async () => (await import('@/features/catalogue/filtered-list/FIlteredViewPage')).FIlteredViewPage,
)
const CheckupComparison = loadedAhead(
  async () =>
    (await import('@/features/product-sections/comparison/screen/CheckupComparison')).CheckupComparison,
)
const MemberDetails = loadedAhead(
  async () => (await import('@/features/member-details/MemberDetailsScreen')).MemberDetailsScreen,
)
const NewSlotsScreen = loadedAhead(
  async () => (await import('@/features/slots/NewSlotsScreen')).NewSlotsScreen,
)
const CameraScreen = loadedAhead(
  async () => (await import('@/features/health-uploads/camera/CameraScreen')).CameraScreen,
  Colors.black,
)
const ImagePreviewScreen = loadedAhead(
  async () => (await import('@/features/health-uploads/preview/ImagePreviewScreen')).ImagePreviewScreen,
  Colors.grey160,
)
const SaveAddressPage = loadedAhead(
  async () => (await import('@/features/address/save/SaveAddressPage')).SaveAddressPage,
)

/**
 * If a link from outside leads here while the cart has items and an address but no held slots,
 * `DeeplinkProvider` opens MEMBER_DETAILS instead, unless the collection is overridden to manual.
 */
const NewPaymentSummary = loadedAhead<ScreenProps<'NewPaymentSummary'>>(
  async () => (await import('@/features/payment/summary/NewPaymentSummaryScreen')).NewPaymentSummaryScreen,
)
const ApplyCouponScreen = loadedAhead<ScreenProps<'ApplyCouponScreen'>>(
  async () => (await import('@/features/payment/coupons/ApplyCouponScreen')).ApplyCouponScreen,
)
const PaymentStatusScreen = loadedAhead<ScreenProps<'PaymentStatusScreen'>>(
  async () => (await import('@/features/payment/status/PaymentStatusScreen')).PaymentStatusScreen,
)
const TrackingPageWebView = loadedAhead<ScreenProps<'TrackingPageWebView'>>(
  async () => (await import('@/features/web-pages/TrackingPageWebView')).TrackingPageWebView,
)
const KezReportWebView = loadedAhead<ScreenProps<'KezReportWebView'>>(
  async () => (await import('@/features/web-pages/KezReportWebView')).KezReportWebView,
)
const OrderTracker = loadedAhead<ScreenProps<'OrderTracker'>>(
  async () => (await import('@/features/order-tracking/OrderTracker')).OrderTracker,
)
const ActiveOrdersScreen = loadedAhead(
  async () => (await import('@/features/active-orders/ActiveOrdersScreen')).ActiveOrdersScreen,
)

const Invoices = loadedAhead(async () => (await import('@/features/profile/invoices/Invoices')).Invoices)

const HealthProfilePage = loadedAhead<ScreenProps<'HealthProfilePage'>>(
  async () => (await import('@/features/health-profile/member-page/HealthProfilePage')).HealthProfilePage,
  Colors.grey160,
)
const HealthProfileIntroScreen = loadedAhead<ScreenProps<'HealthProfileIntroScreen'>>(
  async () =>
    (await import('@/features/health-profile/intro/HealthProfileIntroScreen')).HealthProfileIntroScreen,
  Colors.grey160,
)
const EditMemberScreen = loadedAhead<ScreenProps<'HealthProfileEditMemberScreen'>>(
  async () => (await import('@/features/health-profile/member-editor/EditMemberScreen')).EditMemberScreen,
)
const InvestigationDetailsScreen = loadedAhead<ScreenProps<'HealthProfileInvestigationDetailScreen'>>(
  async () =>
    (await import('@/features/health-profile/parameter-details/InvestigationDetailsScreen'))
      .InvestigationDetailsScreen,
)
const AddressMapScreen = loadedAhead(
  async () => (await import('@/features/address/map/AddressMapScreen')).AddressMapScreen,
)
const HealthProfileMenuScreen = loadedAhead<ScreenProps<'HealthProfileMenuScreen'>>(
  async () =>
    (await import('@/features/health-profile/intro/HealthProfileMenuScreen')).HealthProfileMenuScreen,
)
const ReportUploadScreen = loadedAhead<ScreenProps<'HealthProfileReportUploadScreen'>>(
  async () => (await import('@/features/health-uploads/report-upload/ReportUploadScreen')).ReportUploadScreen,
)
/**
 * Its row has `waitIdOf`, so a navigation with another id opens one more of these screens instead
 * of reusing the open one.
 */
const UploadLoadingScreen = loadedAhead<ScreenProps<'HealthProfileLoadingScreen'>>(
  async () =>
    (await import('@/features/health-uploads/report-upload/UploadLoadingScreen')).UploadLoadingScreen,
)
const LabReportScreen = loadedAhead<ScreenProps<'HealthProfileLabReportScreen'>>(
  async () => (await import('@/features/health-uploads/uploaded-report/LabReportScreen')).LabReportScreen,
)
const LabReportWithPdfView = loadedAhead<ScreenProps<'HealthProfileLabReportWithPdfScreen'>>(
  async () =>
    (await import('@/features/health-uploads/uploaded-report/LabReportWithPdfView')).LabReportWithPdfView,
)
const ReviewParameter = loadedAhead<ScreenProps<'HealthProfileReviewParametersScreen'>>(
  async () =>
    (await import('@/features/health-uploads/uploaded-report/review/ReviewParameter')).ReviewParameter,
)
const HealthProfileUploadPrescription = loadedAhead<ScreenProps<'HealthProfilePrescriptionUploadScreen'>>(
  async () =>
    (await import('@/features/health-uploads/prescription/HealthProfileUploadPrescription'))
      .HealthProfileUploadPrescription,
)
const ViewPrescriptionScreen = loadedAhead<ScreenProps<'HealthProfilePrescriptionScreen'>>(
  async () =>
    (await import('@/features/health-records/file-viewers/ViewPrescriptionScreen')).ViewPrescriptionScreen,
)
const ReportPdfView = loadedAhead<ScreenProps<'KezReportPdfScreen'>>(
  async () => (await import('@/features/health-records/file-viewers/ReportPdfView')).ReportPdfView,
)
const SelfNoteScreen = loadedAhead<ScreenProps<'HealthProfileSelfNoteScreen'>>(
  async () => (await import('@/features/health-uploads/self-note/SelfNoteScreen')).SelfNoteScreen,
)
const SelfTestScreen = loadedAhead<ScreenProps<'HealthProfileSelfTestScreen'>>(
  async () => (await import('@/features/health-uploads/self-test/SelfTestScreen')).SelfTestScreen,
)

/**
 * From here on, a screen's code waits for the first use. These screens all stand in
 * `rarelyOpened`, which `mainFlowScreens` leaves out. If a screen moves to the other list, its
 * wrapper should change with it, or the two disagree about when the code is needed.
 */
const Webview = loadedOnFirstUse<ScreenProps<'WebView'>>(
  async () => (await import('@/features/web-pages/Webview')).Webview,
)
const OrderDetails = loadedOnFirstUse<ScreenProps<'OrderDetails'>>(
  async () => (await import('@/features/order-tracking/details/OrderDetails')).OrderDetails,
)
const HealthRecordsView = loadedOnFirstUse<ScreenProps<'HealthRecords'>>(
  async () => (await import('@/features/health-records/by-member/HealthRecordsView')).HealthRecordsView,
)
const RecordView = loadedOnFirstUse(
  async () => (await import('@/features/health-records/file-viewers/RecordView')).RecordView,
)
const HealthProfile = loadedOnFirstUse<ScreenProps<'HealthProfile'>>(
  async () => (await import('@/features/health-records/health-form/HealthProfile')).HealthProfile,
)
const HealthProfileEdit = loadedOnFirstUse(
  async () => (await import('@/features/health-records/health-form/HealthProfileEdit')).HealthProfileEdit,
)
const AddressesScreen = loadedOnFirstUse(
  async () => (await import('@/features/profile/addresses/AddressesScreen')).AddressesScreen,
)
const DeleteAccount = loadedOnFirstUse(
  async () => (await import('@/features/profile/personal-details/DeleteAccount')).DeleteAccount,
)
const FamilyMemberEdit = loadedOnFirstUse(
  async () => (await import('@/features/profile/personal-details/FamilyMemberEdit')).FamilyMemberEdit,
)
const GeneralProfile = loadedOnFirstUse(
  async () => (await import('@/features/profile/personal-details/GeneralProfile')).GeneralProfile,
)
const GeneralProfileView = loadedOnFirstUse(
  async () => (await import('@/features/profile/personal-details/GeneralProfileView')).GeneralProfileView,
)
const RecordAdd = loadedOnFirstUse<ScreenProps<'RecordAdd'>>(
  async () => (await import('@/features/health-records/editing/RecordAdd')).RecordAdd,
)
const RecordEdit = loadedOnFirstUse<ScreenProps<'RecordEdit'>>(
  async () => (await import('@/features/health-records/editing/RecordEdit')).RecordEdit,
)
/**
 * The module exports this screen as `MyScreen`, so that is the name to pick from it.
 */
const NetworkLogs = loadedOnFirstUse(async () => (await import('@/app/screens/NetworkLogs')).MyScreen)

/**
 * A row without options leaves the swipe to the navigator's own settings.
 */
const swipeBack: NativeStackNavigationOptions = { gestureEnabled: true }
/** For screens whose pages are swiped: newer iPhones would go back on a swipe from anywhere. */
const swipeBackFromEdge: NativeStackNavigationOptions = { ...swipeBack, fullScreenGestureEnabled: false }
/**
 * Stops only the swipe on iPhones: the native stack ignores `gestureEnabled` on Android. The back
 * button there and navigation from code can still leave such a screen.
 */
const noSwipeBack: NativeStackNavigationOptions = { gestureEnabled: false }

/**
 * What the lists need of a screen, whatever its properties are. The types of its route are used up
 * inside `register`, so rows for different routes fit into one array.
 */
type Row = { screen: Loadable; register: (Stack: RootStackNavigator) => ReactElement }

/**
 * Pairs a route's name with its screen, so that the compiler can check one against the other.
 * `Name` follows from the first argument, and the screen must then take that route's properties or
 * none in particular. Nothing is registered until `register` is called with the stack.
 */
const row = <Name extends RouteName>(
  name: Name,
  screen: LazyComponent<ScreenProps<Name>> | LazyComponent<object>,
  options?: NativeStackNavigationOptions,
  /** Screens with the same name and different ids can be open at the same time. */
  getId?: (route: { params?: object }) => string,
): Row => ({
  screen,
  // React wants a key because the screens come from an array. The name can serve as one as long as
  // no route has two rows, which React Navigation refuses anyway.
  register: Stack => (
    <Stack.Screen key={name} name={name} component={screen} options={options} getId={getId} />
  ),
})

/**
 * HOME_CONTAINER has to stay first, since a stack that is told nothing else starts on the first
 * screen it is given. The order of the other rows matters only for the order of `mainFlowScreens`.
 * `Profile` has two rows, so that both route names lead to the same page.
 */
const mainFlows = [
  row(RouteNames.HOME_CONTAINER, HomeContainer, noSwipeBack),
  // Tabs open these two.
  row(RouteNames.HEALTH_PROFILE_INTRO_SCREEN, HealthProfileIntroScreen, swipeBack),
  row(RouteNames.HEALTH_PROFILE_RECORD_VIEW, HealthProfileRecordView, swipeBack),
  row(RouteNames.SEARCH, Search, noSwipeBack),
  row(RouteNames.PRODUCT_DETAIL, ProductPage),
  row(RouteNames.NEW_PRODUCT_PAGE, NewProductPage, noSwipeBack),
  row(RouteNames.CHECKUPS, CheckupsCategoryPage, swipeBack),
  row(RouteNames.TESTS, TestsCategoryPage, swipeBack),
  row(RouteNames.FILTER_PAGE, FilterPage),
  row(RouteNames.PROFILE, Profile, noSwipeBack),
  row(RouteNames.HEALTH_PRFOILE_SETTINGS_SCREEN, Profile, noSwipeBack),
  row(RouteNames.MEMBER_DETAILS, MemberDetails, noSwipeBack),
  row(RouteNames.ADDRESS_MAP, AddressMapScreen, noSwipeBack),
  row(RouteNames.SAVE_ADDRESS_PAGE, SaveAddressPage, noSwipeBack),
  row(RouteNames.SELECT_SLOTS, NewSlotsScreen),
  row(RouteNames.NEW_PAYMENT_SUMMARY, NewPaymentSummary, noSwipeBack),
  row(RouteNames.PAYMENT_STATUS_SCREEN, PaymentStatusScreen),
  row(RouteNames.APPLY_COUPON_SCREEN, ApplyCouponScreen, noSwipeBack),
  row(RouteNames.ORDER_TRACKER, OrderTracker, noSwipeBack),
  row(RouteNames.INVOICE_SCREEN, Invoices, noSwipeBack),
  row(RouteNames.ACTIVE_ORDERS, ActiveOrdersScreen, noSwipeBack),
  row(RouteNames.KEZ_REPORT_WEBVIEW, KezReportWebView, noSwipeBack),
  row(RouteNames.TRACKING_PAGE_WEBVIEW, TrackingPageWebView, noSwipeBack),
  row(RouteNames.HEALTH_PROFILE_PAGE, HealthProfilePage, swipeBack),
  row(RouteNames.HEALTH_PROFILE_CAMERA_SCREEN, CameraScreen, swipeBack),
  row(RouteNames.HEALTH_PROFILE_CAMERA_PREVIEW_SCREEN, ImagePreviewScreen, swipeBackFromEdge),
  row(RouteNames.HEALTH_PROFILE_EDIT_MEMBER_SCREEN, EditMemberScreen, swipeBack),
  row(RouteNames.HEALTH_PROFILE_INVESTIGATION_DETAIL_SCREEN, InvestigationDetailsScreen, swipeBack),
  row(RouteNames.CHECKUP_COMPARISON, CheckupComparison, noSwipeBack),
  row(RouteNames.HEALTH_PROFILE_MENU_SCREEN, HealthProfileMenuScreen, swipeBack),
  row(RouteNames.HEALTH_PROFILE_REPORT_UPLOAD_SCREEN, ReportUploadScreen, swipeBackFromEdge),
  row(RouteNames.HEALTH_PROFILE_LAB_REPORT_SCREEN, LabReportScreen, swipeBack),
  row(RouteNames.HEALTH_PROFILE_PRESCRIPTION_UPLOAD_SCREEN, HealthProfileUploadPrescription, swipeBack),
  row(RouteNames.HEALTH_PROFILE_SELF_NOTE_SCREEN, SelfNoteScreen, swipeBack),
  row(RouteNames.HEALTH_PROFILE_SELF_TEST_SCREEN, SelfTestScreen, swipeBack),
  row(RouteNames.HEALTH_PROFILE_LAB_REPORT_WITH_PDF_SCREEN, LabReportWithPdfView, noSwipeBack),
  row(RouteNames.HEALTH_PROFILE_REVIEW_PARAMETERS_SCREEN, ReviewParameter, swipeBack),
  row(RouteNames.HEALTH_PROFILE_LOADING_SCREEN, UploadLoadingScreen, swipeBack, waitIdOf),
  row(RouteNames.HEALTH_PROFILE_PRESCRIPTION_SCREEN, ViewPrescriptionScreen, swipeBack),
  row(RouteNames.KEZ_REPORT_PDF_SCREEN, ReportPdfView, swipeBack),
]

/**
 * Registered like the main screens, so they can be opened in the same ways. `WebViewLocal` is the
 * one screen here that isn't declared above. `LoadingRoutes` has it under the same name, and React
 * Navigation keeps open routes whose names remain, so an opened link can outlast the change from
 * one group to the other.
 */
const rarelyOpened = [
  row(RouteNames.HEALTH_RECORDS, HealthRecordsView),
  row(RouteNames.RECORD_VIEW, RecordView),
  row(RouteNames.HEALTH_PROFILE, HealthProfile),
  row(RouteNames.HEALTH_PROFILE_EDIT, HealthProfileEdit),
  row(RouteNames.ADDRESSES, AddressesScreen),
  row(RouteNames.DELETE_ACCOUNT, DeleteAccount),
  row(RouteNames.FAMILY_MEMBER_EDIT, FamilyMemberEdit),
  row(RouteNames.GENERAL_PROFILE_EDIT, GeneralProfile),
  row(RouteNames.GENERAL_PROFILE_VIEW, GeneralProfileView),
  row(RouteNames.RECORD_ADD, RecordAdd),
  row(RouteNames.RECORD_EDIT, RecordEdit),
  row(RouteNames.ORDER_DETAILS, OrderDetails, noSwipeBack),
  row(RouteNames.WEBVIEW, Webview, noSwipeBack),
  row(RouteNames.OPEN_LINK, WebViewLocal),
  row(RouteNames.NETWORK_LOGS, NetworkLogs),
]

/**
 * Each wrapper once: `Profile` has two rows, so 40 rows give 39 screens. The set compares by
 * identity, which works because the wrappers are constants, and it keeps the order, with
 * `HomeContainer` in front.
 */
export const mainFlowScreens = [...new Set(mainFlows.map(({ screen }) => screen))]

/** Everything that a signed-in customer can open. The group starts on its first screen. */
export const LoggedInRoutes = (Stack: RootStackNavigator) => {
  'use no memo'
  // `mainFlows` is spread first to keep HOME_CONTAINER at the start. A row's options are merged
  // over those of the group, and since they set only gestures, the header stays hidden everywhere.
  // `DeeplinkProvider` opens a screen only if the root state knows its route name, so a link to a
  // screen without a row would stay held.
  return (
    <Stack.Group screenOptions={{ headerShown: false }}>
      {[...mainFlows, ...rarelyOpened].map(({ register }) => register(Stack))}
    </Stack.Group>
  )
}
