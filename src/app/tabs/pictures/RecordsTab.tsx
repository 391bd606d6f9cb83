import { Path } from 'react-native-svg'
import { tabFill, TabPicture, type TabPictureProps } from '@/app/tabs/pictures/TabPicture'

/** A sheet of paper with a pulse on it. */
export const RecordsTab = ({ isFocused }: TabPictureProps) => (
  <TabPicture isFocused={isFocused}>
    <Path
      d="M13.6 2.8H7.4a2.6 2.6 0 0 0-2.6 2.6v13.2a2.6 2.6 0 0 0 2.6 2.6h9.2a2.6 2.6 0 0 0 2.6-2.6V8.4Z"
      fill={tabFill({ isFocused })}
    />
    <Path d="M13.6 2.8v3.4a2.2 2.2 0 0 0 2.2 2.2h3.4" fill={isFocused ? '#fff' : 'none'} />
    <Path d="M7.8 14.6h1.7l1.4-2.6 2.2 4.6 1.3-2h1.8" />
  </TabPicture>
)
