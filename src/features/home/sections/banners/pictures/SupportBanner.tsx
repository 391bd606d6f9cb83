import { Circle, Path, Rect } from 'react-native-svg'
import { BannerGround } from '@/features/home/sections/banners/pictures/BannerGround'

/** One of our people, with a headset, answers a chat. */
export const SupportBanner = () => (
  <BannerGround tint="#e5f7f1">
    <Path d="M22 80C16 38 54 10 120 11s104 26 100 66c-2 20-12 33-12 33H36S25 98 22 80Z" fill="#ccf0e4" />
    <Rect x={38} y={24} width={66} height={26} rx={10} fill="#ffffff" />
    <Path d="M46 48v9l10-8Z" fill="#ffffff" />
    <Path d="M50 33h42M50 41h26" stroke="#99e1ca" strokeWidth={3.5} />
    <Rect x={60} y={63} width={56} height={24} rx={10} fill="#ff970a" />
    <Path d="M109 85v9l-10-8Z" fill="#ff970a" />
    <Path d="M76 75h.01M88 75h.01M100 75h.01" stroke="#ffffff" strokeWidth={6} />
    <Path d="M146 44c-4 12-4 24-2 34h42c2-10 2-22-2-34Z" fill="#19302c" />
    <Path d="M131 110c1-22 12-32 34-32s33 10 34 32Z" fill="#01b37a" />
    <Path d="M165 66v13" stroke="#a86a42" strokeWidth={12} />
    <Path d="m156 78.5 9 12 9-12" stroke="#ccf0e4" strokeWidth={3.5} />
    <Circle cx={165} cy={50} r={18} fill="#c98a5e" />
    <Path d="M146 50c-3-17 6-26 19-26s22 9 19 26c-2-8-7-13-12-15-8 5-17 6-23 5Z" fill="#19302c" />
    <Path d="M158.5 50v1M171.5 50v1" stroke="#19302c" strokeWidth={2.9} />
    <Path d="M159 57q6 5 12 0" stroke="#7d4526" strokeWidth={2} />
    <Path d="M144 48c0-34 42-34 42 0m0 8c0 7-5 10-11 10" stroke="#ff970a" strokeWidth={2.5} />
    <Path d="M144.5 47v8m41-8v8" stroke="#ff970a" strokeWidth={7} />
    <Circle cx={174} cy={66} r={2.8} fill="#244c44" />
  </BannerGround>
)
