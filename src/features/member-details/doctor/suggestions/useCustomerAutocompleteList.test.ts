/*
 * Drives the autocomplete form with fake timers and requests that are answered by hand, so each
 * test decides when the typing pause ends and in which order answers arrive. In the harness, give
 * changes the form and lets time pass, answer settles one query, and names reads the suggestions
 * on show.
 */
import { act, renderHook } from '@testing-library/react-native'
import {
  useCustomerAutocompleteList,
  type GivenDetails,
  type Suggestion,
} from '@/features/member-details/doctor/suggestions/useCustomerAutocompleteList'

jest.useFakeTimers()

function start() {
  // Holds the resolver of each request by its query, so the keys also tell, in order, what was
  // asked for.
  const asked = new Map<string, (result: Suggestion[] | Promise<never>) => void>()
  const showError = jest.fn()
  const { result } = renderHook(() =>
    useCustomerAutocompleteList({
      getCustomerDetails: async query => ({
        result: await new Promise(resolve => asked.set(query, resolve)),
      }),
      errorMessage: 'No luck',
      showError,
    }),
  )
  return {
    form: result,
    asked,
    showError,
    names: () => result.current.customerList.map(({ name }) => name),
    give(details: GivenDetails, pauseMs = 100) {
      act(() => result.current.updateCustomerDetails(details))
      act(() => jest.advanceTimersByTime(pauseMs))
    },
    // Without a name, the pending promise is resolved with a rejected one, so the request fails.
    answer: (query: string, name?: string) =>
      act(async () => asked.get(query)!(name ? [{ name }] : Promise.reject(new Error('failed')))),
  }
}

test('a name of three letters is asked for after a pause, and only the newest answer counts', async () => {
  const { asked, names, give, answer, showError } = start()
  give({ name: 'Sh' })
  expect(names()).toEqual([])
  // One millisecond short of the pause: the next change clears the timer, and Sha is never
  // requested.
  give({ name: 'Sha' }, 99)
  give({ name: 'Shar' })
  give({ name: 'Sharm' })
  expect([...asked.keys()]).toEqual(['Shar', 'Sharm'])
  expect(names()).toEqual(['Sharm'])
  await answer('Sharm', 'Sharma')
  // The older answer arrives last and is dropped, because typing Sharm had already ended the wish
  // for it.
  await answer('Shar', 'Sharada')
  expect(names()).toEqual(['Sharma', 'Sharm'])

  give({ name: 'Sharmi' })
  await answer('Sharmi')
  expect(names()).toEqual(['Sharmi'])
  expect(showError.mock.calls).toEqual([['No luck']])
})

test('a closed list is not opened again by an answer that was on its way', async () => {
  const { form, names, give, answer } = start()
  give({ name: 'Sha' })
  act(() => form.current.closeCustomerList())
  await answer('Sha', 'Sharma')
  expect(names()).toEqual([])
})

test('a pick is not asked for, an invalid number is refused, and the next name drops a picked number', () => {
  const { form, asked, give, showError } = start()
  give({ name: 'Sharma', phoneNumber: '9845011223', isAutoCompleted: true, shouldResetOnEdit: true })
  expect(asked.size).toBe(0)
  // The refusal comes before any state changes, so the picked details keep their reset flag, and
  // the next name still empties the number.
  give({ name: 'Bose', phoneNumber: '123' })
  expect(showError).toHaveBeenCalledWith('Enter a valid phone number')
  expect(form.current.customerDetails).toMatchObject({ name: 'Sharma', phoneNumber: '9845011223' })
  give({ name: 'Bose' })
  expect(form.current.customerDetails).toMatchObject({
    name: 'Bose',
    phoneNumber: '',
    isAutoCompleted: false,
  })
})
