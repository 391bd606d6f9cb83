import { Path, Rect } from 'react-native-svg'
import { tabFill, TabPicture, type TabPictureProps } from '@/app/tabs/pictures/TabPicture'

/** A clipboard with a heart. */
export const CheckupsTab = ({ isFocused }: TabPictureProps) => (
  <TabPicture isFocused={isFocused}>
    <Rect x={4.2} y={4.4} width={15.6} height={16.8} rx={3} fill={tabFill({ isFocused })} />
    <Rect x={8.6} y={2.6} width={6.8} height={3.6} rx={1.4} fill="#fff" />
    <Path
      d="M12 17.4c-2.7-1.7-4-3.1-4-4.7a2.1 2.1 0 0 1 4-.9 2.1 2.1 0 0 1 4 .9c0 1.6-1.3 3-4 4.7Z"
      fill={isFocused ? '#fff' : 'none'}
    />
  </TabPicture>
)
