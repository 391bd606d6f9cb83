import { act } from '@testing-library/react-native/pure'
import { mainStore } from '@/app/store'
import { setAppRated } from '@/features/home/review/appRatingSlice'
import { press, see, type } from './phone/steps'

/** On Home, for a customer with a completed order: both steps of the question about it. */
export async function throughTheReview() {
  await act(async () => void mainStore.dispatch(setAppRated(false)))
  await see('Did you like the Velzin experience?')
  await press('No')
  await type('Your feedback', 'The report came late')
  await press('Back')
  await press('Yes')
}
