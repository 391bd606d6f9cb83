import { fireEventAsync, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { UserVerification } from '@/features/order-tracking/report-email/UserVerification'
import { showScreen } from '@/testing/showScreen'
import { loadSheets } from '@/ui/sheets/sheetLibrary'
import { Text } from '@/ui/text/Text'

function Opener() {
  const [isShown, setShown] = useState(true)
  return (
    <>
      <Text>{isShown ? 'shown' : 'hidden'}</Text>
      <UserVerification showModal={isShown} hideModal={() => setShown(false)} contactNo="98765 43210" />
    </>
  )
}

beforeAll(loadSheets)

test('the sheet asks for a code for so long, and its owner hears when it is closed', async () => {
  await showScreen(<Opener />, { name: 'OrderTracker' })
  const sheet = screen.getByLabelText('User Verification')
  expect(sheet).toHaveTextContent(/enter the OTP sent to 98765 43210.*Time left00:59/)
  await fireEventAsync.changeText(screen.getByTestId('otp'), '12')
  expect(sheet).toHaveTextContent(/12/)
  // The backdrop closes it too.
  await fireEventAsync.press(screen.getAllByRole('button', { name: 'Close' }).at(-1)!)
  expect(screen.getByText('hidden')).toBeVisible()
})
