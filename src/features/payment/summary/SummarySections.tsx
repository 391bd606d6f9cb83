/*
 * Turns a configured list of names into the sections of the order summary and owns the two sheets
 * that the sections open. Each name is looked up in SECTIONS, and the component found there picks
 * its own values from the summary. The first section gets the summary at once, the others a
 * deferred copy, so for a moment they can show older data. Sections open a sheet by setting state
 * here, through the functions spread into their props.
 */
import { useDeferredValue, useRef, useState, type ComponentProps, type ReactNode } from 'react'
import type { OrderDetail } from '@/core/api/estimationRecords'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { lookUp } from '@/core/plainObjects'
import { useAppSelector } from '@/core/store/state'
import { CollectionDetailsSection } from '@/features/payment/collection/CollectionDetailsSection'
import { CouponSection } from '@/features/payment/coupons/CouponSection'
import { MemberDetailsSection } from '@/features/payment/members/MemberDetailsSection'
import { memberKey } from '@/features/payment/members/memberKey'
import { TestsDetailsBottomSheet } from '@/features/payment/members/TestsDetailsBottomSheet'
import { PaymentDetailsSection } from '@/features/payment/summary/PaymentDetailsSection'
import type { OrderSummary } from '@/features/payment/summary/useOrderSummary'
import { JustPayTrustMarker } from '@/features/payment/trust/JustPayTrustMarker'
import { RefundCard } from '@/features/payment/trust/RefundCard'
import { ZeroCancelationCard } from '@/features/payment/trust/ZeroCancelationCard'
import { CollectionDetailBottomSheet } from '@/features/slots/collections/CollectionDetailBottomSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

type SummarySectionsProps = Pick<ScreenProps<'NewPaymentSummary'>, 'navigation'> & { summary: OrderSummary }

type SectionProps = SummarySectionsProps &
  Pick<ComponentProps<typeof CollectionDetailsSection>, 'showCollectionDetails'> & {
    /** Opens the sheet with a member's tests. */
    memberSheet: Pick<
      ComponentProps<typeof MemberDetailsSection>,
      'setBottomSheetSelectedMember' | 'setShowTestsDetails' | 'testsDetailsBottomSheetRef'
    >
  }

/**
 * How many members are drawn at first when a longer list arrives.
 */
const FIRST_MEMBERS = 4

/** The sections that configuration names, in its order, the page's end, and the sheets that they open. */
export function SummarySections({ summary, navigation }: SummarySectionsProps) {
  // Without a configured order no sections are drawn, only the closing cards and the sheets.
  const { componentOrder = [] } = useRemoteConfig().remoteConfig.ORDER_SUMMARY_PAGE_CONFIG ?? {}
  // The lower sections are drawn after the first one shows.
  const lowerSummary = useDeferredValue(summary)

  const testsSheet = useRef<SheetMethods>(null)
  // Holds the record as it was when the member was chosen. The sheet doesn't show this copy: the
  // member is looked up again by memberKey in the current estimation, so new prices and tests come
  // through. If the member is no longer there, the sheet gets undefined.
  const [selectedMember, selectMember] = useState<OrderDetail>()
  const [areTestsShown, setTestsShown] = useState(false)
  const collectionSheet = useRef<SheetMethods>(null)
  // 0 selects the sheet's 'why' type, any other number its 'collection' type.
  const [collectionNumber, setCollectionNumber] = useState(0)
  const [isCollectionShown, setCollectionShown] = useState(false)

  const sheets = {
    memberSheet: {
      setBottomSheetSelectedMember: selectMember,
      setShowTestsDetails: setTestsShown,
      testsDetailsBottomSheetRef: testsSheet,
    },
    // Both values are set in one handler, so React draws them together and the sheet doesn't open
    // with the number of an earlier collection.
    showCollectionDetails(number: number) {
      setCollectionNumber(number)
      setCollectionShown(true)
    },
  }

  // The closing cards wait for the deferred summary, so they come in with the lower sections and
  // not before them. The tests sheet reads the current summary instead.
  return (
    <>
      {componentOrder.map((key, index) => {
        // A newer document may name sections that this version doesn't have.
        const Section = lookUp(SECTIONS, key)
        const shown = index === 0 ? summary : lowerSummary
        // A name also serves as the React key, so it must appear only once in the configured
        // order.
        return Section && <Section key={key} summary={shown} navigation={navigation} {...sheets} />
      })}
      {!lowerSummary.isLoading && (
        <>
          <RefundCard />
          <JustPayTrustMarker />
        </>
      )}
      <TestsDetailsBottomSheet
        testsDetailsBottomSheetRef={testsSheet}
        // It stays open while the tests are edited on another screen.
        selectedMember={
          selectedMember &&
          summary.estimation?.order_details?.find(member => memberKey(member) === memberKey(selectedMember))
        }
        showTestsDetails={areTestsShown}
        setShow={setTestsShown}
        isRequestCanBeScheduled={summary.estimation?.is_request_can_be_scheduled}
      />
      <CollectionDetailBottomSheet
        collectionBottomSheetRef={collectionSheet}
        collectionNumber={collectionNumber}
        showCollectionDetails={isCollectionShown}
        setShow={setCollectionShown}
        type={collectionNumber === 0 ? 'why' : 'collection'}
        collectionReason=""
      />
    </>
  )
}

/** The first members of a large order fill the screen. They show without waiting for the others. */
function Members({ summary: { estimation, isLoading }, memberSheet }: SectionProps) {
  const members = estimation?.order_details
  // If members are shown already, they stay until all have their new prices. Otherwise the page would jump.
  const lastShown = useDeferredValue(isLoading ? undefined : members)
  // Take ten members in the first section. The render that ends loading still has lastShown
  // undefined and draws four; the deferred render after it draws all ten. When the list changes
  // without loading, lastShown is the old full list until the new one is ready, so the cut to four
  // is not used.
  return (
    <MemberDetailsSection
      {...memberSheet}
      isLoading={isLoading}
      members={lastShown ?? members?.slice(0, FIRST_MEMBERS)}
      isRequestCanBeScheduled={estimation?.is_request_can_be_scheduled}
    />
  )
}

const Collection = ({ summary, navigation, showCollectionDetails }: SectionProps) => (
  <CollectionDetailsSection
    navigation={navigation}
    isLoading={summary.isLoading}
    address={summary.estimation?.address}
    slotDetails={summary.estimation?.slot_details_list}
    showCollectionDetails={showCollectionDetails}
  />
)

/**
 * The coupon discount comes from the summary itself, the other sums from its estimation. Before
 * there is an estimation toPay is undefined, so the whole section is absent, even while loading.
 */
const Prices = ({ summary: { estimation, discount, isLoading } }: SectionProps) => (
  <PaymentDetailsSection
    screenName={RouteNames.NEW_PAYMENT_SUMMARY}
    isLoading={isLoading}
    subTotal={estimation?.sub_total}
    mrpDiscount={estimation?.mrp_discount}
    discount={discount}
    directCharges={estimation?.direct_charges_with_strike_off}
    toPay={estimation?.total_price}
  />
)

/**
 * The code comes from the store and its discount from the summary. Below the first section the
 * summary lags, and a code that did not lag too could stand beside the discount of the one before.
 * A coupon being applied is passed on as isChanging, apart from isLoading.
 */
function Coupons({ summary }: SectionProps) {
  // Deferred like the summary that shows it.
  const voucher = useDeferredValue(useAppSelector(state => state.newCart.voucherCode))
  return (
    <CouponSection
      voucher={voucher}
      discount={summary.discount}
      screenName={RouteNames.NEW_PAYMENT_SUMMARY}
      isLoading={summary.isLoading}
      isChanging={summary.step === 'applyingCoupon'}
      best_coupon={summary.estimation?.best_coupon}
      successfullyCouponAppliedText={summary.couponSuccessText}
      applyDiscount={summary.applyDiscount}
      navigateToCouponScreen={summary.navigateToCouponScreen}
    />
  )
}

/**
 * The keys are the names that configuration uses, so renaming one here makes its section vanish
 * without an error. The components are defined once at module level: made during a render, they
 * would be new types each time, and React would mount the sections afresh and lose their state.
 */
const SECTIONS: Record<string, (props: SectionProps) => ReactNode> = {
  MemberDetailsSection: Members,
  CollectionDetailsSection: Collection,
  ZeroCancelationCard: ({ summary }) => <ZeroCancelationCard isLoading={summary.isLoading} />,
  PaymentDetailsSection: Prices,
  CouponSection: Coupons,
}
