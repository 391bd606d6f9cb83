import { LOGISTIC_HOURS } from '../catalogue/cityCatalogue'
import { TESTS } from '../catalogue/products'
import type { Item } from '../pricing/items'

const HOUR_MS = 60 * 60 * 1000

const labHours = new Map(TESTS.map(test => [test.masterId, test.labHours]))

/** How long the laboratory takes for a test, or for the slowest one of a checkup. */
export const labHoursOf = (item: Item['record']): number =>
  item.is_package ? Math.max(...item.tests.map(labHoursOf)) : (labHours.get(item.master_test_id) ?? 0)

/** When the last of these items' reports is ready. */
export const reportDueAt = (items: Item['record'][], collectedAt: number) =>
  collectedAt + (LOGISTIC_HOURS + Math.max(0, ...items.map(labHoursOf))) * HOUR_MS
