import { Sign, type SignProps } from '@/ui/pictures/Sign'

/** A sign in the deep green of the drawings, over one patch of colour. */
export function patchedSign(name: SignProps['name'], patch: NonNullable<SignProps['under']>) {
  const PatchedSign = ({ size }: { size: number }) => (
    <Sign name={name} size={size} color="#244c44" under={patch} />
  )
  return PatchedSign
}

export const CartSign = patchedSign('cartInColour', { cartInColour: '#ffac3b' })
/** A tube with a sample in it. */
export const TestSign = patchedSign('sampleTube', { sampleTube: '#ffac3b' })
/** A clipboard with a heartbeat. */
export const CheckupSign = patchedSign('checkup', { board: '#ccf0e4' })
export const PrescriptionSign = patchedSign('prescription', { board: '#ffeace' })
