/*
 * Tests the member cards and the item sheet together, since a press on a card has to reach the
 * sheet through state that the parent holds. A small parent plays the part of the payment page.
 * The store knows one patient, so preparations can appear for that member alone. Texts are
 * compared as one run, which also checks the order of the parts.
 */
import { fireEventAsync, screen } from '@testing-library/react-native'
import { useRef, useState } from 'react'
import { EventNames } from '@/analytics/eventNames'
import type { OrderDetail, OrderItem } from '@/core/api/estimationRecords'
import { MemberDetailsSection } from '@/features/payment/members/MemberDetailsSection'
import { TestsDetailsBottomSheet } from '@/features/payment/members/TestsDetailsBottomSheet'
import { aPatient, bookingStore } from '@/testing/bookingStore'
import { broadcast, openRoutes, showScreen } from '@/testing/showScreen'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { loadSheets } from '@/ui/sheets/sheetLibrary'

jest.mock('@/analytics/EventBroadcaster')

/**
 * The expected texts show this as 8:00 PM, five and a half hours later than it is written.
 */
const TAT = '2030-01-08T14:30:00'
const SUGAR = { name: 'Sugar', test_price: 99, mrp_price: 99, tat: TAT }
/**
 * Has no `tat`, so its row in the sheet must show no report time.
 */
const IRON = { name: 'Iron', test_price: 300, mrp_price: 450 }
const HEART = { name: 'Heart', is_package: true, test_price: 2000, mrp_price: 3000, tat: TAT }

/**
 * Fasting occurs in both collections with different labels. The card must show it once, with the
 * later label but in its first place: "Fast for 12 hours", then "Rest".
 */
const ASHA = aPatient('a', {
  collectionDetails: [
    {
      sequence: 1,
      pre_requisites: [
        { icon: 'fasting', label: 'Fast for 8 hours' },
        { icon: 'rest', label: 'Rest' },
      ],
    },
    { sequence: 2, pre_requisites: [{ icon: 'fasting', label: 'Fast for 12 hours' }] },
  ],
})

/**
 * The id is the first letter in lower case: 'Asha' gives 'a', the patient in the store, and 'Ravi'
 * gives 'r'. `more` is spread last, so a test can also take a field away by passing undefined.
 */
const member = (patientName: string, tests: OrderItem[], more: Partial<OrderDetail> = {}): OrderDetail => ({
  patientName,
  patientIdClient: patientName[0]!.toLowerCase(),
  tat: TAT,
  tests: { tests, prescriptionFile: { fileName: `${patientName}.pdf` } },
  ...more,
})

/**
 * Holds the open flag, the chosen member and the ref that the section writes to and the sheet
 * reads from.
 */
function Summary({ members, canBeScheduled = true }: { members: OrderDetail[]; canBeScheduled?: boolean }) {
  const [isShown, setShow] = useState(false)
  const [selectedMember, selectMember] = useState<OrderDetail>()
  const sheet = useRef<SheetMethods>(null)
  return (
    <>
      <MemberDetailsSection
        members={members}
        isRequestCanBeScheduled={canBeScheduled}
        testsDetailsBottomSheetRef={sheet}
        setShowTestsDetails={setShow}
        setBottomSheetSelectedMember={selectMember}
      />
      <TestsDetailsBottomSheet
        testsDetailsBottomSheetRef={sheet}
        showTestsDetails={isShown}
        setShow={setShow}
        selectedMember={selectedMember}
        isRequestCanBeScheduled={canBeScheduled}
      />
    </>
  )
}

const show = (members: OrderDetail[], canBeScheduled?: boolean) =>
  showScreen(<Summary members={members} canBeScheduled={canBeScheduled} />, {
    name: 'NewPaymentSummary',
    leadsTo: ['MemberDetails'],
    store: bookingStore(ASHA),
  })
/**
 * Member cards and edit links are both buttons; the pattern leaves out names that begin with
 * "Edit".
 */
const cards = () => screen.getAllByRole('button', { name: /^(?!Edit)/ })

beforeAll(loadSheets)

// The first row adds 99 + 300 + 2000 = 2399 and 99 + 450 + 3000 = 3549. In the second, plain
// floating-point addition of 99.1 and 200.2 would give 299.29999999999995 instead of 299.3.
test.each<[string, OrderDetail, string]>([
  [
    'what a member is getting, once each preparation, and when',
    member('Asha', [SUGAR, IRON, HEART]),
    'Asha2 Tests & 1 Checkup₹3549₹2399Fast for 12 hoursRestFinal Reports by Jan 8th, 8:00 PM',
  ],
  [
    'prices with paise, added to the paisa',
    member(
      'Ravi',
      [
        { ...SUGAR, test_price: 99.1 },
        { ...IRON, test_price: 200.2 },
      ],
      { tat: undefined },
    ),
    'Ravi2 Tests₹549₹299.3',
  ],
  ['one price, where the list has no other', member('Ravi', [SUGAR], { tat: undefined }), 'Ravi1 Test₹99'],
  ['a checkup alone', member('Ravi', [HEART], { tat: undefined }), 'Ravi1 Checkup₹3000₹2000'],
  ['no items', member('Ravi', [], { tat: undefined }), 'RaviNo test/checkup added₹0'],
])('a card tells %s', async (_what, one, text) => {
  // The second member is there to prove that the totals of one card don't take in another's items.
  await show([one, member('Tara', [IRON])])
  expect(cards()[0]).toHaveTextContent(text)
  expect(cards()).toHaveLength(2)
  // The order has one prescription, which comes with the first member.
  expect(screen.getAllByText(/\.pdf/)).toHaveLength(1)
})

test('a member’s items open in a sheet, which leads on to that member', async () => {
  await show([member('Asha', [SUGAR]), member('Ravi', [HEART, IRON, SUGAR])])
  await fireEventAsync.press(cards()[1]!)
  const report = 'Report by Jan 8th, 8:00 PM'
  // The checkup comes first in the order but last in the sheet, because the sheet lists tests
  // before checkups.
  expect(screen.getByTestId('testsDetailsBottomSheet')).toHaveTextContent(
    `Ravi’s Cart2 Tests & 1 CheckupEditTestsIron₹450₹300Sugar${report}₹99CheckupsHeart${report}₹3000₹2000`,
  )

  await fireEventAsync.press(screen.getByLabelText('Edit tests'))
  expect(openRoutes()?.at(-1)).toEqual({ name: 'MemberDetails', params: { memberId: 'r' } })
  expect(broadcast(EventNames.editMemberCtaClicked)).toEqual([{}])
})

// The id must stay undefined; turned into the text 'undefined' it would fail this test.
test('if the answer doesn’t name a member, the link opens the page of all members', async () => {
  await show([member('Ravi', [SUGAR], { patientIdClient: undefined })])
  await fireEventAsync.press(cards()[0]!)
  await fireEventAsync.press(screen.getByLabelText('Edit tests'))
  expect(openRoutes()?.at(-1)).toEqual({ name: 'MemberDetails', params: { memberId: undefined } })
})

test('an order that can’t be scheduled yet promises no reports', async () => {
  await show([member('Ravi', [SUGAR])], false)
  await fireEventAsync.press(cards()[0]!)
  // Proves that the sheet is open. Otherwise the next check would pass without looking at the
  // sheet's rows.
  expect(screen.getByText('Ravi’s Cart')).toBeVisible()
  // The pattern covers both "Final Reports by" on the card and "Report by" in the sheet.
  expect(screen.queryByText(/Report/)).toBeNull()
})
