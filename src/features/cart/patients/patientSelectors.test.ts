import type { PatientDuplicate } from '@/core/api/estimationRecords'
import { addCartTest, setCartTests } from '@/features/cart/cartItemsSlices'
import { selectCartItemsForPatient } from '@/features/cart/cartSelectors'
import { getMembersTotalPrice, getMembersTotalStrikeOffPrice } from '@/features/cart/cartTotals'
import {
  getCollectionDetails,
  getCollectionTagsBasedOnCollection,
  getOrderDetailsForSlots,
  getPatientsForEstimation,
} from '@/features/cart/patients/collectionSelectors'
import {
  selectPatientDeDupInformation,
  selectPatientsWithoutDuplicates,
} from '@/features/cart/patients/patientSelectors'
import { PRE_REQUISITES_TO_ICONS_MAP as ICONS } from '@/features/cart/pictures/preRequisites'
import { aPatient, bookingStore, THYROID, VITAMIN_D } from '@/testing/bookingStore'

const EVERYTHING = { testIds: ['5', '12'], checkupIds: ['12'] }
const THYROID_TWICE = { test: { master_test_id: 12, is_package: false, test_price: 300 } }

test.each<[string, PatientDuplicate['test'], number[], string[], object]>([
  ['a test', THYROID_TWICE.test, [2500, 3800], ['Thyroid'], { testIds: ['5'], checkupIds: ['12'] }],
  [
    'the checkup with its number',
    { master_package_id: 12, is_package: true },
    [800, 1200],
    ['Full body'],
    { testIds: ['5', '12'], checkupIds: [] },
  ],
  ['an item of no kind', { master_test_id: 12 }, [2800, 4200], [], { testIds: ['5'], checkupIds: ['12'] }],
  ['an item without an id', { is_package: false }, [2800, 4200], [], EVERYTHING],
])('%s as a duplicate', (_name, test, totals, marked, booked) => {
  const state = bookingStore(aPatient('1', { ...EVERYTHING, duplicates: [{ test }] })).getState()
  expect([getMembersTotalPrice(state), getMembersTotalStrikeOffPrice(state)]).toEqual(totals)
  expect(selectCartItemsForPatient('1')(state).flatMap(item => (item.isDuplicate ? item.title : []))).toEqual(
    marked,
  )
  expect(selectPatientsWithoutDuplicates(state)).toMatchObject([booked])
})

test('everybody in the order pays for their own items', () => {
  const duplicates = [THYROID_TWICE, { test: { master_test_id: 7, test_price: 450 } }, { test: {} }]
  const state = bookingStore(
    aPatient('1', { testIds: ['5', '77'] }),
    aPatient('2', { testIds: ['5', '12'], duplicates }),
    aPatient('3', { testIds: ['5'], isMemberAddedToCart: false }),
  ).getState()
  expect(getMembersTotalPrice(state)).toBe(1000)
  expect(selectPatientDeDupInformation(state, '2').totalSum).toBe(750)
})

test('prices with paise add up to the paisa', () => {
  const duplicates = [1, 2].map(id => ({ test: { master_test_id: id, test_price: id / 10 } }))
  const store = bookingStore(aPatient('1', { testIds: ['5', '12'], duplicates }))
  store.dispatch(
    setCartTests([
      { ...VITAMIN_D, discountedPrice: 99.1, price: 0.1 },
      { ...THYROID, discountedPrice: 200.2, price: 0.2 },
    ]),
  )
  const state = store.getState()
  expect([getMembersTotalPrice(state), getMembersTotalStrikeOffPrice(state)]).toEqual([299.3, 0.3])
  expect(selectPatientDeDupInformation(state, '1').totalSum).toBe(0.3)
})

test('a test is booked after all when the checkup that included it has been removed', () => {
  const marked = { duplicates: [THYROID_TWICE], duplicatesFoundAmong: { testIds: ['12'], checkupIds: ['7'] } }
  const bookedOf = (checkupIds: string[]) =>
    selectPatientsWithoutDuplicates(
      bookingStore(aPatient('1', { ...marked, testIds: ['12'], checkupIds })).getState(),
    ).map(({ testIds }) => testIds)
  expect([bookedOf(['7']), bookedOf([])]).toEqual([[[]], [['12']]])
})

test('the slot queries leave out empty lists, and a person who has only duplicates', () => {
  const gender = { label: 'Female', value: 'female' } as const
  const state = bookingStore(
    aPatient('1', { testIds: ['5'], age: '61', gender }),
    aPatient('2', { testIds: ['12'], duplicates: [THYROID_TWICE] }),
    aPatient('3', { checkupIds: ['12'], age: 9, gender }),
  ).getState()
  expect(getOrderDetailsForSlots(state)).toStrictEqual([
    { identifier: '1', master_test_ids: ['5'], age: '61', gender: 'female' },
    { identifier: '3', master_package_ids: ['12'], age: 9, gender: 'female' },
  ])
})

describe('collections', () => {
  const fasting = (label: string) => ({ icon: 'fasting', label })
  const meal = { icon: 'meal', label: 'After a meal' }
  const planned = () =>
    bookingStore(
      aPatient('1', {
        ...EVERYTHING,
        name: 'Asha',
        duplicates: [THYROID_TWICE],
        collectionDetails: [
          { sequence: 3, master_package_ids: [12], needs_drop: true },
          { sequence: 1, master_test_ids: [12, 5, 77], pre_requisites: [fasting('8 hours'), meal] },
          { sequence: 0, master_test_ids: [5] },
        ],
      }),
      aPatient('2', {
        name: 'Ravi',
        testIds: ['12'],
        collectionDetails: [{ sequence: 1, master_test_ids: [5, 12], pre_requisites: [fasting('12 hours')] }],
      }),
      aPatient('3'),
    ).getState()

  test('are grouped in their order, with each person’s own items', () => {
    const third = [{ id: '1', name: 'Asha', tests: [], checkups: ['Full body'], needsDrop: true }]
    expect(getCollectionDetails()(planned())).toEqual([
      [
        { id: '1', name: 'Asha', tests: ['Vitamin D'], checkups: [], tags: [fasting('8 hours'), meal] },
        { id: '2', name: 'Ravi', tests: ['Thyroid'], checkups: [], tags: [fasting('12 hours')] },
      ],
      third,
    ])
    expect(getCollectionDetails(3)(planned())).toEqual([third])
    expect(getCollectionDetails(2)(planned())).toEqual([null])
  })

  test('go into the estimation with those items only', () => {
    expect(getPatientsForEstimation(planned()).slice(1)).toMatchObject([
      { collectionDetails: [{ sequence: 1, master_test_ids: ['12'], master_package_ids: [] }] },
      { collectionDetails: [] },
    ])
  })

  test('name each preparation once, in the words of the last person', () => {
    expect(getCollectionTagsBasedOnCollection(1)(planned())).toEqual([
      { message: '12 hours', icon: ICONS.fasting },
      { message: 'After a meal', icon: ICONS.meal },
    ])
  })

  test('ask for fasting before the first one when an item needs it', () => {
    const { dispatch, getState } = bookingStore(aPatient('1'))
    const words = { message: 'Fast for {0}', variable: '8 hours' }
    const tagsOf = (sequence: number) => getCollectionTagsBasedOnCollection(sequence, words)(getState())
    expect(tagsOf(1)).toEqual([])
    dispatch(addCartTest({ ...VITAMIN_D, id: '8', isFastingRequired: true }))
    expect([tagsOf(1), tagsOf(2)]).toEqual([[{ ...words, icon: ICONS.fasting }], []])
  })
})
