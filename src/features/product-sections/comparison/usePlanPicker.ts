import { useState } from 'react'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'

/**
 * For a button that invites to compare plans. `picker` goes to `CheckupComparisonModal`. If the screen picks items for
 * one member, the comparison does so, too.
 */
export function usePlanPicker(memberId?: string) {
  const [isComparisonModalVisible, setIsComparisonModalVisible] = useState(false)
  const [preSelectedCheckup, setPreSelectedCheckup] = useState<string[]>([])

  /** Opens the picker with these package ids chosen. */
  function comparePlans(packageIds: string[]) {
    sendToAllServices(EventNames.comparePlanCtaClick)
    setPreSelectedCheckup(packageIds)
    setIsComparisonModalVisible(true)
  }

  const picker = {
    memberId,
    isComparisonModalVisible,
    setIsComparisonModalVisible,
    preSelectedCheckup,
    setPreSelectedCheckup,
  }
  return { picker, comparePlans }
}
