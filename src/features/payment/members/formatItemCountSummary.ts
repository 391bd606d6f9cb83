/*
 * Counts an order's items in two groups, packages as checkups and the rest as tests, and joins the
 * counts to one line.
 */
import type { OrderItem } from '@/core/api/estimationRecords'
import { countTexts } from '@/features/cart/itemCounts'

/** "2 Tests & 1 Checkup". */
export function formatItemCountSummary(items: OrderItem[]): string {
  const noOfCheckups = items.filter(item => item.is_package).length
  // Three items, one of them a package, give 2 tests and 1 checkup.
  const counts = countTexts({ noOfTests: items.length - noOfCheckups, noOfCheckups })
  return counts.join(' & ') || 'No test/checkup added'
}
