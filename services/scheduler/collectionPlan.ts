/*
 * Works out how many visits an order needs, and who gives which samples in each. `planCollections`
 * expands the patients' tests and checkups into a flat list of needs, sorts these by kind of
 * visit, and derives both the visits and the patients' shares from that one sorting. Needs keep a
 * reference to their patient, and patients are told apart by that reference, not by their
 * identifier.
 */
import { CHECKUPS, findTest, type Test, TESTS } from '../catalogue/products'

/**
 * Either list may be absent, which counts as empty.
 */
type PatientItems = { identifier: string; master_test_ids?: number[]; master_package_ids?: number[] }

/** In the order in which they take place. The main visit takes every sample that needs no visit of its own. */
const VISIT_KINDS = ['canDrop', 'main', 'afterMeal'] as const
export type VisitKind = (typeof VISIT_KINDS)[number]
export type Visit = { kind: VisitKind; skills: string[]; minutes: number }

const FASTING = { icon: 'fasting', label: 'Fasting of 10 to 12 hours is required' }
const MEAL = { icon: 'meal', label: 'Have a full meal 2 hours before this visit' }

/**
 * The main visit needs no reason, so it has no entry here.
 */
const REASONS = {
  canDrop: 'A 24-hour urine test needs a can, which we bring at least a day before we collect it.',
  afterMeal: 'Some samples are taken fasting, and others two hours after a meal.',
}

/**
 * The Record type demands a skill for every sample kind, so a new kind does not compile until it
 * gets one.
 */
const SKILLS: Record<Test['sampleKind'], string> = {
  blood: 'BLOOD',
  swab: 'SWAB',
  none: 'ECG',
  urine: 'PICKUP',
  urine24: 'PICKUP',
  stool: 'PICKUP',
  sputum: 'PICKUP',
  semen: 'PICKUP',
  stone: 'PICKUP',
}

const MINUTES_A_VISIT = 5
const MINUTES_A_PATIENT = 5

/** One sample that an item of a patient needs. */
type Need = { patient: PatientItems; list: 'master_test_ids' | 'master_package_ids'; id: number; test: Test }

/** A test that measures something after a meal, besides what it measures fasting, needs both samples. */
const withLaterSamples = (test: Test) => [
  test,
  ...test.measures.flatMap(name => findTest(name) ?? []).filter(({ time }) => time === 'aftermeal'),
]

function needsOf(patient: PatientItems): Need[] {
  // An id that matches no product adds no needs. An id given twice adds its needs twice, and
  // `once` removes the repeats later.
  const needs = (list: Need['list'], testsOf: (id: number) => Test[]) =>
    (patient[list] ?? []).flatMap(id =>
      testsOf(id)
        .flatMap(withLaterSamples)
        .map(test => ({ patient, list, id, test })),
    )
  return [
    ...needs('master_test_ids', id => TESTS.filter(({ masterId }) => masterId === id)),
    ...needs('master_package_ids', id => CHECKUPS.find(({ masterId }) => masterId === id)?.tests ?? []),
  ]
}

/**
 * Keeps the first occurrence of each item and compares objects by identity.
 */
const once = <Item>(items: Item[]) => [...new Set(items)]

function needsByVisit(needs: Need[]): Record<VisitKind, Need[]> {
  // Looks at all patients together: if one has to fast, the after-meal samples of everybody move
  // to the later visit. If nobody fasts, they stay in the main visit.
  const mustWait = needs.some(({ test }) => test.isFasting)
  const afterMeal = needs.filter(({ test }) => mustWait && test.time === 'aftermeal')
  // A 24-hour urine need is in two lists, once for bringing the can and once for collecting it.
  return {
    canDrop: needs.filter(({ test }) => test.sampleKind === 'urine24'),
    main: needs.filter(need => !afterMeal.includes(need)),
    afterMeal,
  }
}

/** One patient's samples in one visit. The visit that brings the can takes none. */
function collectionDetail(kind: VisitKind, sequence: number, needs: Need[]) {
  const taken = kind === 'canDrop' ? [] : needs
  const idsIn = (name: Need['list']) => once(taken.filter(({ list }) => list === name).map(({ id }) => id))
  return {
    sequence,
    master_test_ids: idsIn('master_test_ids'),
    master_package_ids: idsIn('master_package_ids'),
    pre_requisites: [
      ...(taken.some(({ test }) => test.isFasting) ? [FASTING] : []),
      ...(taken.some(({ test }) => test.time === 'aftermeal') ? [MEAL] : []),
    ],
    needs_drop: kind === 'canDrop',
  }
}

function visitOf(kind: VisitKind, needs: Need[]): Visit {
  // Handing over cans takes 5 minutes for any number of patients. Other visits add 5 for each
  // patient, so two patients take 15.
  if (kind === 'canDrop') return { kind, skills: ['DROP'], minutes: MINUTES_A_VISIT }
  return {
    kind,
    skills: once(needs.map(({ test }) => SKILLS[test.sampleKind])),
    minutes: MINUTES_A_VISIT + MINUTES_A_PATIENT * once(needs.map(({ patient }) => patient)).length,
  }
}

/** The visits that an order needs, and each patient's share in them. */
export function planCollections(patients: PatientItems[]) {
  const needs = patients.flatMap(needsOf)
  const byVisit = needsByVisit(needs)
  // The main visit stays even when there are no needs, so a plan has at least one visit.
  const kinds = VISIT_KINDS.filter(kind => kind === 'main' || byVisit[kind].length > 0)
  return {
    visits: kinds.map(kind => visitOf(kind, byVisit[kind])),
    shares: patients.map(patient => ({
      identifier: patient.identifier,
      collection_details: kinds.flatMap((kind, index) => {
        const own = byVisit[kind].filter(need => need.patient === patient)
        // The sequence is the visit's place in the whole order. A patient who has no part in the
        // first visit starts with 2.
        return own.length > 0 ? [collectionDetail(kind, index + 1, own)] : []
      }),
    })),
    reason: kinds.flatMap(kind => (kind === 'main' ? [] : [REASONS[kind]])).join(' '),
    isByPhone: needs.some(({ test }) => test.sampleKind === 'stone' || test.sampleKind === 'semen'),
  }
}
