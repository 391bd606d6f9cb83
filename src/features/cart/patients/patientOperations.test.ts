/*
 * Checks how the patients of a booking follow the family's records and the customer's choices, and
 * what the server and the analytics services get to know of it. Most tests fill a booking store,
 * dispatch an operation or the answer to a user request, and compare the patients in their order.
 * Requests go to a pretended server, which has to be in place before the operation, and they are
 * counted only after `afterLeads`. The last group checks which typed details are saved in the
 * family's records.
 */
import dayjs from 'dayjs'
import type { CustomerRelation } from '@/core/api/customerRecords'
import { calculateDOB } from '@/core/dates/birthDate'
import type { AppThunk } from '@/core/store/state'
import { GENDER_MAP } from '@/core/user/memberOptions'
import { getPatientDetails, getPatientMemberList, updatePatientDetails } from '@/core/user/userOperations'
import { updateUser } from '@/core/user/userSlice'
import { updateBookedSlotDetails } from '@/features/cart/newCartSlice'
import { createUpdateMembersToBackend } from '@/features/cart/patients/createUpdateMembersToBackend'
import type { CartPatient } from '@/features/cart/patients/newPatient'
import { newPatient } from '@/features/cart/patients/newPatient'
import {
  addMembersToCart,
  addNewPatientToCart,
  removePatientFromCart,
  toggleCartItemsToMember,
  updatePatientAndUpdateLead,
} from '@/features/cart/patients/patientOperations'
import { selectAllPatients } from '@/features/cart/patients/patientSelectors'
import { random } from '@/platform/device/random'
import { listenToServices, told, whenSent } from '@/testing/analyticsServices'
import { afterLeads, aPatient, bookingStore, HELD_SLOT, leadsIn, releasesIn } from '@/testing/bookingStore'
import { pretendServer } from '@/testing/pretendedServer'

/**
 * Birth dates are relative to today, so that the expected ages stay right whenever the tests run.
 */
const bornAgo = (months: number) => dayjs().subtract(months, 'month').format('YYYY-MM-DD')

const ASHA = { id: 1, name: 'Asha', relationship: 'self', gender: 'f', age: 34 } as const
/**
 * The five extra months keep her birthday well away from today, so she is 61 on any day.
 */
const LEELA = {
  id: 7,
  name: 'Leela',
  relationship: 'parent',
  gender: 'f',
  dob: bornAgo(61 * 12 + 5),
} as const

/**
 * The test and the checkup with the number 12 are different items.
 */
const IN = { isMemberAddedToCart: true, isOpen: true, testIds: ['5', '12'], checkupIds: ['12'] }
const OUT = { isMemberAddedToCart: false, isOpen: false, testIds: [], checkupIds: [] }

// Typed persons get their patient id from here, so the new one can be expected as `fresh`.
jest.spyOn(random, 'uuid').mockReturnValue('fresh')
beforeEach(listenToServices)

test('a baby has no age yet, and an unknown gender is none', () => {
  // Six months are 0 whole years, which becomes an empty age rather than "0".
  const { age, gender } = newPatient({ id: 2, dob: bornAgo(6), gender: 'x' as never }, '')
  expect([age, gender]).toEqual(['', {}])
})

test('the booking starts once, with the whole cart for the first member', async () => {
  const { dispatch, getState } = bookingStore()
  const sent = pretendServer(() => [200, {}])
  dispatch(updateBookedSlotDetails([HELD_SLOT]))
  // The family isn't known yet.
  dispatch(addMembersToCart())
  const twin = { ...LEELA, id: 8 }
  // The twin comes before Asha but is being merged, so she must not become a patient. The array
  // below also fails if there is one patient too many.
  dispatch(updateUser({ customer_relations: [LEELA, twin, ASHA], membersUnderMerge: [8] }))
  dispatch(addMembersToCart())
  dispatch(addMembersToCart())
  await afterLeads()

  expect(selectAllPatients(getState())).toMatchObject([
    { id: '7', memberId: '7', age: '61', ...IN },
    { id: '1', memberId: '1', age: '34', ...OUT },
  ])
  // Three calls lead to one lead and one release: the first finds no family, and the last finds
  // the patients already there.
  expect(leadsIn(sent)).toMatchObject([{ patient_name: 'Leela', panel_list: '[{"package_id":"12"}]' }])
  expect(releasesIn(sent)).toHaveLength(1)
})

type Family = { customer_relations: CustomerRelation[] }

test.each([
  ['is read', (result: Family) => getPatientDetails.fulfilled({ result }, '', undefined)],
  ['is changed in the account', (result: Family) => updatePatientDetails.fulfilled({ result }, '', {})],
])(
  'when the record %s, changes in the family also change the booking, but not the typed names',
  (_, news) => {
    // This patient has no member id, though a member with the same name appears later.
    const typed = { ...newPatient({}, 'typed'), name: 'Kiran' }
    const { dispatch, getState } = bookingStore(
      newPatient(ASHA, ''),
      { ...newPatient(LEELA, ''), name: 'Lila' },
      typed,
    )
    const answer = (...customer_relations: CustomerRelation[]) => dispatch(news({ customer_relations }))
    const names = () => selectAllPatients(getState()).map(({ id, name }) => `${id} ${name}`)
    // This family is the one that the patients were copied from, so only the second answer brings
    // changes.
    answer(ASHA, LEELA)
    // The merge has to be known before the answer that contains member 10.
    dispatch(updateUser({ membersUnderMerge: [10] }))
    const [renamed, kiran, ravi] = [
      { ...ASHA, name: 'Asha Rao' },
      { id: 8, name: 'Kiran' },
      { id: 9, name: 'Ravi' },
    ]
    answer(renamed, LEELA, kiran, ravi, { id: 10, name: 'On the way out' })
    // Asha takes her new name, while Leela keeps the typed "Lila" because her record hasn't
    // changed. The member Kiran isn't added beside the typed one, Ravi joins, and member 10 is
    // left out.
    expect(names()).toEqual(['1 Asha Rao', '7 Lila', 'typed Kiran', '9 Ravi'])
  },
)

test('a member who was merged into another one can’t be booked for any more', () => {
  const { dispatch, getState } = bookingStore(newPatient(ASHA, ''), newPatient(LEELA, ''))
  // Member 7 goes into member 1, so only Asha is left although the answer still lists both.
  const merges = [{ master_member: 1, merge_members: [7] }]
  dispatch(getPatientMemberList.fulfilled({ members: [ASHA, LEELA], member_groups_under_merge: merges }, ''))
  expect(selectAllPatients(getState()).map(({ name }) => name)).toEqual(['Asha'])
})

// Each case gives the expected patients and the numbers of requests. A removed member stays in the
// list without items, while a typed person disappears. A new person or a corrected name leaves the
// held slot alone, but another age releases it. Toggling an unknown id changes no patient and
// sends no lead, yet it releases the slot.
test.each<[string, AppThunk, object[], { releases: number; leads: number }]>([
  [
    'a new person',
    addNewPatientToCart(),
    [IN, OUT, IN, { ...IN, id: 'fresh', memberId: '' }],
    { releases: 0, leads: 1 },
  ],
  ['a member removed', removePatientFromCart('1'), [OUT, OUT, IN], { releases: 1, leads: 1 }],
  ['a typed person removed', removePatientFromCart('typed'), [IN, OUT], { releases: 1, leads: 1 }],
  ['a member toggled out', toggleCartItemsToMember('1'), [OUT, OUT, IN], { releases: 1, leads: 1 }],
  ['a member toggled in', toggleCartItemsToMember('7'), [IN, IN, IN], { releases: 1, leads: 1 }],
  ['nobody toggled', toggleCartItemsToMember('99'), [IN, OUT, IN], { releases: 1, leads: 0 }],
  [
    'a name',
    updatePatientAndUpdateLead('1', { name: 'Usha' }),
    [{ name: 'Usha' }, OUT, IN],
    { releases: 0, leads: 1 },
  ],
  ['an age', updatePatientAndUpdateLead('1', { age: 35 }), [{ age: 35 }, OUT, IN], { releases: 1, leads: 1 }],
])('%s', async (_name, operation, patients, requests) => {
  const { dispatch, getState } = bookingStore(
    aPatient('1', IN),
    aPatient('7', OUT),
    aPatient('typed', { ...IN, memberId: '' }),
  )
  const sent = pretendServer(() => [200, {}])
  dispatch(updateBookedSlotDetails([HELD_SLOT]))
  dispatch(operation)
  await afterLeads()
  expect(selectAllPatients(getState())).toMatchObject(patients)
  expect({ releases: releasesIn(sent).length, leads: leadsIn(sent).length }).toEqual(requests)
  // The cart keeps its own items whatever happens to the patients, so that somebody who joins
  // later can still get them.
  expect(getState().newCart.testIds).toEqual(['5', '12'])
})

test('joining and leaving are reported', async () => {
  const { dispatch } = bookingStore(newPatient(LEELA, ''))
  // The first toggle lets Leela join and the second takes her out again.
  dispatch(toggleCartItemsToMember('7'))
  dispatch(toggleCartItemsToMember('7'))
  await whenSent()
  await afterLeads()
  const leela = {
    member_name: 'Leela',
    member_age: '61',
    member_gender: 'Female',
    member_number: '7',
    relationShip: 'parent',
  }
  const events = told.filter(([service]) => service === 'mixpanel').map(call => call.slice(2))
  expect(events).toMatchObject([
    ['app_member_selected_nof', { tests_added: ['5', '12'], checkups_added: ['12'], ...leela }],
    ['app_member_unselected_nof', leela],
  ])
  // `toMatchObject` ignores additional properties, so the absence of the items needs its own
  // check.
  expect(events[1]?.[1]).not.toHaveProperty('tests_added')
})

describe('the typed details are saved in the family', () => {
  async function sentFor(patient: CartPatient, family: CustomerRelation[], onlyUpdate?: boolean) {
    // Without a list of its own, the operation saves only patients who have been added to the
    // cart.
    const { dispatch } = bookingStore({ ...patient, isMemberAddedToCart: true })
    // Every request fails, which must not disturb anything, since the order doesn't wait for the
    // saving.
    const sent = pretendServer(() => [500, {}])
    dispatch(updateUser({ customer_relations: family }))
    dispatch(createUpdateMembersToBackend({ onlyUpdate }))
    await afterLeads()
    return sent.map(({ method, address, body }) => [`${method} ${address.split('/customer')[1]}`, body])
  }

  // A correction sends all four fields, not only the changed one, so each expected body is this
  // one with the change laid over it.
  const leela = { name: 'Leela', relationship: 'parent', gender: 'f', dob: LEELA.dob }
  const aYearOlder = { dob: bornAgo(62 * 12 + 1) }

  // After its name, a case has what was typed for the patient, what has changed in the family's
  // record since the patient was copied, and the expected difference in the request. With
  // `undefined` no request may be sent. After a birthday the record says 62 and the patient still
  // 61, but 61 is also the copied `memberAge`, so nobody has typed it. An age of 58 matches
  // neither and gives a new birth date.
  test.each<[string, Partial<CartPatient>, Partial<CustomerRelation>, object | undefined]>([
    ['the same age, typed again', { age: 61 }, {}, undefined],
    ['a birthday', {}, aYearOlder, undefined],
    ['a name keeps the birth date', { name: 'Lila' }, {}, { name: 'Lila' }],
    ['also after a birthday', { name: 'Lila' }, aYearOlder, { name: 'Lila', ...aYearOlder }],
    ['and so does a gender', { gender: GENDER_MAP.o }, {}, { gender: 'o' }],
    ['another age', { age: 58 }, {}, { dob: calculateDOB(58) }],
    [
      'no known birth date',
      { name: 'Lila' },
      { dob: null, age: 61 },
      { name: 'Lila', dob: calculateDOB(61) },
    ],
    ['the customer’s own entry', { name: 'Lila', relationship: 'self' }, {}, undefined],
  ])('%s', async (_name, typed, meanwhile, change) => {
    const sent = await sentFor(
      { ...newPatient(LEELA, ''), ...typed },
      [ASHA, { ...LEELA, ...meanwhile }],
      true,
    )
    expect(sent).toEqual(change ? [['PATCH /relation/7/', { ...leela, ...change }]] : [])
  })

  test('a member keeps her name as the family wrote it, unless it is really changed', async () => {
    const mary = { ...LEELA, name: 'Mary D’Souza' }
    const patient = newPatient(mary, '')
    // The patient's name has lost the apostrophe. The member's name is simplified in the same way
    // before the two are compared, so this alone is no change.
    expect(patient.name).toBe('Mary DSouza')
    expect(await sentFor(patient, [mary], true)).toEqual([])
    // Only the gender differs, so the request carries the name from the family's record, with its
    // apostrophe.
    expect(await sentFor({ ...patient, gender: GENDER_MAP.o }, [mary], true)).toEqual([
      ['PATCH /relation/7/', { ...leela, name: 'Mary D’Souza', gender: 'o' }],
    ])
    expect(await sentFor({ ...patient, name: 'Maria DSouza' }, [mary], true)).toEqual([
      ['PATCH /relation/7/', { ...leela, name: 'Maria DSouza' }],
    ])
  })

  test('a new person becomes a member once the order is placed', async () => {
    const typed = { ...newPatient({}, 'typed'), name: 'Kiran', age: 30, gender: GENDER_MAP.o }
    // A typed person matches no member, and with `onlyUpdate` such a person is skipped.
    expect(await sentFor(typed, [ASHA], true)).toEqual([])
    // Nobody has chosen a relationship, so the empty one is sent as "others".
    expect(await sentFor(typed, [ASHA])).toEqual([
      ['POST /relation/', { name: 'Kiran', relationship: 'others', gender: 'o', dob: calculateDOB(30) }],
    ])
  })
})
