/*
 * Draws a house whose walls and roof are tinted while its tab is in front.
 */
import { Path } from 'react-native-svg'
import { tabFill, TabPicture, type TabPictureProps } from '@/app/tabs/pictures/TabPicture'

/**
 * The door comes last, so its white fill covers the tinted wall.
 */
export const HomeTab = ({ isFocused }: TabPictureProps) => (
  <TabPicture isFocused={isFocused}>
    <Path d="M5 10.2V18a2.5 2.5 0 0 0 2.5 2.5h9A2.5 2.5 0 0 0 19 18v-7.8" fill={tabFill({ isFocused })} />
    <Path d="M2.8 12 10.3 4.4a2.4 2.4 0 0 1 3.4 0L21.2 12" fill={tabFill({ isFocused })} />
    <Path d="M9.7 20.3v-4a2.3 2.3 0 0 1 4.6 0v4" fill={isFocused ? '#fff' : 'none'} />
  </TabPicture>
)
