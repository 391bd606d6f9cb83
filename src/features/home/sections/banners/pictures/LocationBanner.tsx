import { Circle, Ellipse, Path, Rect } from 'react-native-svg'
import { BannerGround } from '@/features/home/sections/banners/pictures/BannerGround'

/** The way from the city's towers to a house. */
export const LocationBanner = () => (
  <BannerGround tint="#e5f7f1">
    <Ellipse cx={120} cy={96} rx={108} ry={4} fill="#99e1ca" />
    <Path d="M26 95V42h22v53Zm48 0V56h20v39Z" fill="#99e1ca" />
    <Path d="M46 95V24h30v71Z" fill="#489988" />
    <Path d="M55 36h2m8 0h2M55 49h2m8 0h2M55 62h2m8 0h2M55 75h2m8 0h2" stroke="#ccf0e4" strokeWidth={4} />
    <Path
      d="M102 88c22 0 8-44 34-50 8-2 16 0 22 2"
      stroke="#398070"
      strokeWidth={2.5}
      strokeDasharray="1 7"
    />
    <Path d="M150 95V72l24-17 24 17v23Z" fill="#ffffff" />
    <Path d="m145 74 29-21 29 21" stroke="#244c44" strokeWidth={5} />
    <Rect x={168} y={76} width={12} height={19} rx={2} fill="#ffac3b" />
    <Path d="M174 46s-13-12-13-22a13 13 0 0 1 26 0c0 10-13 22-13 22Z" fill="#ff970a" />
    <Circle cx={174} cy={24} r={5} fill="#ffffff" />
    <Path d="M213 95V80" stroke="#398070" strokeWidth={3} />
    <Path d="M204 74c0-9 4-16 9-16s9 7 9 16-4 11-9 11-9-2-9-11Z" fill="#33c295" />
  </BannerGround>
)
