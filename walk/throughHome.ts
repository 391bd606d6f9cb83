import { act, fireEventAsync, screen } from '@testing-library/react-native/pure'
import { mainStore } from '@/app/store'
import { updateUserActiveOrders } from '@/core/user/userOperations'
import { setAppRated } from '@/features/home/review/appRatingSlice'
import { press, see, settle, type, type Words } from './phone/steps'

/** Plays a screen so tall that the page in front draws all its rows. Each row counts as viewed in turn. */
export async function downThePage(...texts: Words[]) {
  const list = screen.getAllByTestId('page-list').at(-1)!
  const layout = { x: 0, y: 0, width: 360, height: 10_000 }
  await fireEventAsync(list, 'layout', { nativeEvent: { layout } })
  await fireEventAsync(list, 'contentSizeChange', layout.width, layout.height)
  await see(texts.at(-1)!)
  for (const index of list.props.data.keys()) {
    await fireEventAsync(list, 'viewableItemsChanged', { viewableItems: [{ index }] })
    await settle()
  }
  for (const text of texts) await see(text)
}

/** For a customer with a completed order: Home's sections, and both steps of the question about that order. */
export async function throughHome() {
  await downThePage('Previously Booked', 'Thyroid', 'WHY VELZIN?')
  // Home asks for the orders itself after the phone has reported its network. That never happens here.
  await act(() => mainStore.dispatch(updateUserActiveOrders()))
  await act(async () => void mainStore.dispatch(setAppRated(false)))
  await see('Did you like the Velzin experience?')
  await press('No')
  await type('Your feedback', 'The report came late')
  await press('Back')
  await press('Yes')
}
