/*
 * Renders the row once and checks, on that one tree, its joined text, the one-line limit of the
 * file name and the absence of a button.
 */
import { renderAsync, screen } from '@testing-library/react-native'
import { UploadPrescription } from '@/features/payment/members/UploadPrescription'

test('the prescription row names its file on one line, and offers nothing to press', async () => {
  await renderAsync(<UploadPrescription isPaymentPage prescriptionFileName="dr-kamath.pdf" />)
  expect(screen.root).toHaveTextContent('Prescription:dr-kamath.pdf')
  expect(screen.getByText('dr-kamath.pdf')).toHaveProp('numberOfLines', 1)
  expect(screen.queryByRole('button')).toBeNull()
})
