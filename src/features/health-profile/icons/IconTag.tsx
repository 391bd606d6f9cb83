import { Path, Svg } from 'react-native-svg'
import { Colors } from '@/ui/kit/colors'

/** The light tag under the icon of the chosen section or filter. It fills its box, 56 to 42. */
export const IconTag = () => (
  <Svg width="100%" height="100%" viewBox="0 0 56 42">
    <Path
      d="M8 1h33c2.6 0 4.5 1 6 3l7.5 13.5a7 7 0 0 1 0 7L47 38c-1.5 2-3.4 3-6 3H8a7 7 0 0 1-7-7V8a7 7 0 0 1 7-7Z"
      fill={Colors.orange10}
    />
  </Svg>
)
