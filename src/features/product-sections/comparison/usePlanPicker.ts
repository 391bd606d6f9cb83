import { useState } from 'react'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'

/** For a button that invites to compare plans. `picker` goes to `CheckupComparisonModal`. */
export function usePlanPicker() {
  const [isComparisonModalVisible, setIsComparisonModalVisible] = useState(false)
  const [preSelectedCheckup, setPreSelectedCheckup] = useState<string[]>([])

  /** Opens the picker with these package ids chosen. */
  function comparePlans(packageIds: string[]) {
    sendToAllServices(EventNames.comparePlanCtaClick)
    setPreSelectedCheckup(packageIds)
    setIsComparisonModalVisible(true)
  }

  const picker = {
    isComparisonModalVisible,
    setIsComparisonModalVisible,
    preSelectedCheckup,
    setPreSelectedCheckup,
  }
  return { picker, comparePlans }
}
