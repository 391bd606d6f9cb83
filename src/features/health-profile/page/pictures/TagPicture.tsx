import { Path, Svg } from 'react-native-svg'

/** The light label on which the chosen filter's icon lies. It fills its box. */
export const TagPicture = () => (
  <Svg width="100%" height="100%" viewBox="0 0 52 40">
    <Path
      d="M8 2h27c2.2 0 4.2 1 5.5 2.700l9.300 12.200a5 5 0 0 1 0 6.200l-9.300 12.200A7 7 0 0 1 35 38H8a6 6 0 0 1-6-6V8a6 6 0 0 1 6-6Z"
      fill="#ffffff"
    />
  </Svg>
)
