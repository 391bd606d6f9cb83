import { Path } from 'react-native-svg'
import { TabPicture, type TabPictureProps } from '@/app/tabs/pictures/TabPicture'

/** A shield with a cross. It looks the same whether its tab is in front or not. */
export const PhcTab = (_: TabPictureProps) => (
  <TabPicture isFocused={false}>
    <Path d="M12 2.8 19.4 5.4v6.1c0 4.5-2.9 7.9-7.4 9.7-4.5-1.8-7.4-5.2-7.4-9.7V5.4Z" />
    <Path d="M12 8.4v6.4M8.8 11.6h6.4" />
  </TabPicture>
)
