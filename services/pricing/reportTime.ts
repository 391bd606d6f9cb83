/*
 * Computes when reports are ready: the logistic hours are added once, and the slowest item decides
 * the rest, so 6 and 24 lab hours count as 24.
 */
import { LOGISTIC_HOURS } from '../catalogue/cityCatalogue'
import { CHECKUPS, TESTS } from '../catalogue/products'
import type { Item } from './items'

const HOUR_MS = 60 * 60 * 1000

const labHours = new Map(TESTS.map(test => [test.masterId, test.labHours]))
const checkupHours = new Map(
  CHECKUPS.map(({ masterId, tests }) => [masterId, Math.max(...tests.map(test => test.labHours))]),
)

/**
 * An id without known hours counts as 0 and doesn't delay the others.
 */
const hoursFor = (item: Item['record']) =>
  (item.is_package ? checkupHours.get(item.master_package_id) : labHours.get(item.master_test_id)) ?? 0

/** When the last of these items' reports is ready. */
export const reportDueAt = (items: Item['record'][], collectedAt: number) =>
  collectedAt + (LOGISTIC_HOURS + Math.max(0, ...items.map(hoursFor))) * HOUR_MS
