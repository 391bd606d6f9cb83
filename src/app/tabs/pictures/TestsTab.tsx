import { Path } from 'react-native-svg'
import { tabFill, TabPicture, type TabPictureProps } from '@/app/tabs/pictures/TabPicture'

/** A test tube, half full. */
export const TestsTab = ({ isFocused }: TabPictureProps) => (
  <TabPicture isFocused={isFocused}>
    <Path d="M8.2 13.2h7.6v4.1a3.8 3.8 0 0 1-7.6 0Z" fill={tabFill({ isFocused })} stroke="none" />
    <Path d="M8.2 3.2v14.1a3.8 3.8 0 0 0 7.6 0V3.2" />
    <Path d="M6.4 3.2h11.2" />
    <Path d="M8.2 13.2c1.3-.9 2.5-.9 3.8 0s2.5.9 3.8 0" />
    <Path d="M12 17.4h.01" strokeWidth={2} />
  </TabPicture>
)
