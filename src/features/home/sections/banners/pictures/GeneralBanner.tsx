import { Circle, Ellipse, G, Path, Rect } from 'react-native-svg'
import { BannerGround } from '@/features/home/sections/banners/pictures/BannerGround'

/** The sample case, between a rack of tubes and a plant. */
export const GeneralBanner = () => (
  <BannerGround tint="#fff4e6">
    <Path d="M52 72C46 36 80 14 122 15s72 22 70 54-30 27-72 27-64 0-68-24Z" fill="#ffeace" />
    <Ellipse cx={121} cy={95} rx={78} ry={4} fill="#ffd59d" />
    <Path d="M108 48v-6a6 6 0 0 1 6-6h12a6 6 0 0 1 6 6v6" stroke="#244c44" strokeWidth={4} />
    <Rect x={89} y={46} width={62} height={48} rx={10} fill="#ff970a" />
    <Path d="M91 63h58" stroke="#ffc16c" strokeWidth={3.5} />
    <Circle cx={120} cy={69} r={13} fill="#ffffff" />
    <Path
      d="M120 60.5c3.7 4.3 6.2 7.4 6.2 10.5a6.2 6.2 0 0 1-12.4 0c0-3.1 2.5-6.2 6.2-10.5Z"
      fill="#01b37a"
    />
    <Path d="M59 60h8v24h-8Zm13 0h8v24h-8Z" fill="#ffffff" />
    <Path d="M59 73h8v11h-8Z" fill="#ff733e" />
    <Path d="M72 68h8v16h-8Z" fill="#33c295" />
    <Path d="M59 59h8m5 0h8" stroke="#244c44" strokeWidth={4} />
    <Rect x={54} y={81} width={31} height={13} rx={3} fill="#398070" />
    <G transform="translate(172 -72) scale(.6)">
      <Path d="M0 250c0-20 0-34 2-50" stroke="#398070" strokeWidth={3} />
      <Path d="M2 206c-10-6-14-18-10-32 12 6 16 18 10 32Z" fill="#33c295" />
      <Path
        d="M1 222c2-16 12-24 26-24 0 16-10 26-26 24Zm-1 14c-14 2-24-6-28-20 16-2 26 6 28 20Z"
        fill="#01b37a"
      />
      <Path d="M-17 246h36l-4 26a6 6 0 0 1-6 5H-7a6 6 0 0 1-6-5Z" fill="#ffc16c" />
    </G>
  </BannerGround>
)
