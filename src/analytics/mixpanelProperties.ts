import {
  getClarityCurrentSessionId,
  getClarityCurrentSessionUrl,
} from '@/analytics/services/sessionRecording'
import { getActiveOrderData, getCityData, getUserType } from '@/analytics/userProperties'
import type { RootState } from '@/core/store/state'

/** The facts about the customer that product analytics gets with every event. */
export const customerProperties = ({ deeplinking, user, location, general }: RootState) => ({
  sourceData: deeplinking.sourceData,
  userType: getUserType(user.order_count_data),
  locationData: getCityData(location.currentLocation)?.locationData,
  isSlotPageExperimentEnabled: general.isSlotPageExperimentEnabled,
})

export const activeOrderData = ({ user }: RootState) =>
  getActiveOrderData(user.activeOrders, user.activeOrdersFromServer)

/** The id and the address of the session's recording. Each has its value, or the reason why there is none. */
export async function clarityData() {
  const questions = [getClarityCurrentSessionId(), getClarityCurrentSessionUrl()]
  const [sessionId, sessionUrl] = await Promise.allSettled(questions)
  return { sessionId, sessionUrl }
}

/** Whether the cart has the same test twice for one patient. */
export const hasDuplicates = ({ patients }: RootState): boolean =>
  Object.values(patients.entities).some(({ duplicates }) => Boolean(duplicates?.length))
