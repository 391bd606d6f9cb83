import { Sign, type SignProps } from '@/ui/pictures/Sign'
import { H } from '@/ui/scale'

export type TabPictureProps = { isFocused: boolean }

const tabPicture = (name: SignProps['name'], tinted: NonNullable<SignProps['under']>) => {
  const TabPicture = ({ isFocused }: TabPictureProps) => (
    <Sign
      name={name}
      size={H(24)}
      color={isFocused ? '#ff970a' : '#757575'}
      under={isFocused ? tinted : undefined}
    />
  )
  return TabPicture
}

const TINT = '#ffe3bd'

export const HomeTab = tabPicture('homeTab', { homeTab: TINT })
/** A test tube, half full. */
export const TestsTab = tabPicture('testsTab', { testsTab: TINT })
/** A clipboard with a heart. */
export const CheckupsTab = tabPicture('checkupsTab', { checkupsTab: TINT })
/** A sheet of paper with a pulse on it. */
export const RecordsTab = tabPicture('recordsTab', { recordsTab: TINT })
/** A shield with a cross. It looks the same whether its tab is in front or not. */
export const PhcTab = () => <Sign name="phcTab" size={H(24)} color="#757575" />
