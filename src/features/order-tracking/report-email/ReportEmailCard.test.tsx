import { NavigationContainer } from '@react-navigation/native'
import { fireEventAsync, renderAsync, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { Provider } from 'react-redux'
import * as snackbar from '@/core/messages/snackbar'
import { updateUser } from '@/core/user/userSlice'
import { ReportEmailCard } from '@/features/order-tracking/report-email/ReportEmailCard'
import type { TrackedOrder } from '@/features/order-tracking/tracker/followOrder'
import { freshStore } from '@/testing/freshStore'
import { pretendServer, type Answer, type SentRequest } from '@/testing/pretendedServer'
import { lightTheme } from '@/ui/theme'

jest.mock('@/analytics/mixpanelEvents')

const OWN = 'meera@example.com'
const NEW = 'meera.r@example.org'
const TAKEN = 'This email already exists. Please use other email address'
const FAILED = 'Something went wrong, Please try again after sometime.'
const NOT_SENT = 'Unable to send the verification link'

const tracked = (email: string, is_email_verified = true): TrackedOrder => ({
  order: { id: 'BLR1', customer_details: {} },
  reportEmail: { email, is_email_verified },
})

let sent: SentRequest[]
const reload = jest.fn(async () => undefined)
const toast = jest.spyOn(snackbar, 'toastAlertMessage')

/** Returns the function that shows the order as a later load finds it. */
async function show(
  order: TrackedOrder,
  answers: { save?: Answer | Promise<Answer>; verify?: Answer } = {},
  email = OWN,
) {
  const { save, verify } = {
    save: [200, { result: { email: NEW } }] as const,
    verify: [200] as const,
    ...answers,
  }
  sent = pretendServer(({ method }) => (method === 'PATCH' ? save : verify))
  jest.clearAllMocks()
  const store = freshStore()
  store.dispatch(updateUser({ email }))
  const draw = (shown: TrackedOrder) => (
    <Provider store={store}>
      <NavigationContainer theme={lightTheme}>
        <ReportEmailCard tracked={shown} reload={reload} field={createRef()} />
      </NavigationContainer>
    </Provider>
  )
  const { rerenderAsync } = await renderAsync(draw(order))
  return (next: TrackedOrder) => rerenderAsync(draw(next))
}

const press = (name: string) => fireEventAsync.press(screen.getByRole('button', { name }))
const field = () => screen.getByLabelText('Email id')
const type = (text: string) => fireEventAsync.changeText(field(), text)
const bodies = () => sent.map(({ method, body }) => [method, body])

describe('a new address', () => {
  test.each([
    ['saved', {}, { told: [], isSaved: true }],
    ['saved without a link', { verify: [500] }, { told: [NOT_SENT], isSaved: true }],
    ['somebody else’s', { save: [400, { email: ['taken'] }] }, { error: TAKEN, isSaved: false }],
    ['refused for another reason', { save: [400, { dob: ['wrong'] }] }, { error: FAILED, isSaved: false }],
    ['met by a fault', { save: [500, 'oops'] }, { error: FAILED, isSaved: false }],
    ['never answered', { save: undefined }, { error: FAILED, isSaved: false }],
  ] as [string, { save?: Answer; verify?: Answer }, { told?: string[]; error?: string; isSaved: boolean }][])(
    'that is %s',
    async (_name, answers, { told = [], error, isSaved }) => {
      await show(tracked('m•••@example.com'), answers)
      await press('Click here')
      await type(NEW.toUpperCase())
      await press('Update email')
      expect(bodies()).toEqual([['PATCH', { email: NEW }], ...(isSaved ? [['POST', { email: NEW }]] : [])])
      expect(toast.mock.calls.flat()).toEqual(told)
      expect(reload.mock.calls).toEqual(isSaved ? [[NEW]] : [])
      if (isSaved) return expect(screen.queryByLabelText('Email id')).toBeNull()
      expect(screen.getByText(error ?? '')).toBeVisible()
      expect(field()).toHaveProp('value', NEW.toUpperCase())
      expect(screen.getByRole('button', { name: 'Update email' })).toBeEnabled()
    },
  )
})

test('the address on file is saved without itself and needs no new link', async () => {
  await show(tracked(''))
  await type(`${OWN.toUpperCase()} `)
  await press('Update email')
  expect(bodies()).toEqual([['PATCH', {}]])
})

test('a card that the customer opened stays open after a reload, and one that opened by itself closes', async () => {
  const load = await show(tracked('m•••@example.com'))
  await press('Click here')
  await type('meera@')
  await load(tracked('m•••@example.com'))
  expect(field()).toHaveProp('value', 'meera@')
  await press('Cancel')
  expect(screen.queryByLabelText('Email id')).toBeNull()

  await load(tracked('', false))
  expect(field()).toHaveProp('value', OWN)
  await load(tracked('m•••@example.com', false))
  expect(screen.queryByLabelText('Email id')).toBeNull()
})

test('a customer who cancels the card hears of no e-mail, and can still enter an address', async () => {
  await show(tracked('', false))
  await press('Cancel')
  expect(screen.queryByText(/^We sent an email/)).toBeNull()
  await press('Click here')
  expect(field()).toHaveProp('value', OWN)
})

test('a card can’t be closed and opened again while its address is being saved', async () => {
  await show(tracked('m•••@example.com'), { save: new Promise(() => undefined) })
  await press('Click here')
  await type(NEW)
  await press('Update email')
  expect(screen.getByRole('button', { name: 'Cancel' })).toBeDisabled()
})

test.each([
  ['', 'Nobody has typed'],
  [' meera@example.com', 'a blank before it'],
  ['meera+lab@example.com', 'a plus sign'],
  ['meera@example', 'no ending'],
])('%j is no address: %s', async text => {
  await show(tracked(''), {}, '')
  await type(text)
  await press('Submit')
  expect(screen.getByText('Please use a valid email address')).toBeVisible()
  expect(sent).toEqual([])
  await type('m')
  expect(screen.queryByText('Please use a valid email address')).toBeNull()
})
