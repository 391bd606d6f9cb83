import { Circle, Ellipse, Path, Rect, Svg } from 'react-native-svg'

/** A report between a sample and a heart. It fills its box; a narrow one shows the middle. */
export const MarketingFallback = () => (
  <Svg
    width="100%"
    height="100%"
    viewBox="0 0 320 120"
    preserveAspectRatio="xMidYMid slice"
    fill="none"
    strokeLinecap="round"
    strokeLinejoin="round"
  >
    <Rect width={320} height={120} fill="#d5f0e7" />
    <Circle cx={22} cy={112} r={52} fill="#ffffff" opacity={0.35} />
    <Circle cx={304} cy={8} r={48} fill="#ffffff" opacity={0.35} />
    <Path d="M100 76C94 38 122 12 162 13s62 26 60 60-22 31-62 31-56 0-60-28Z" fill="#eefaf6" />
    <Ellipse cx={160} cy={103} rx={62} ry={4} fill="#99e1ca" />
    <Rect x={135} y={28} width={54} height={74} rx={8} fill="#398070" />
    <Rect x={140} y={35} width={44} height={61} rx={4} fill="#ffffff" />
    <Rect x={151} y={23} width={22} height={11} rx={4} fill="#ff970a" />
    <Path d="m146 49 3 3 5-6m-8 17 3 3 5-6m-8 17 3 3 5-6" stroke="#01b37a" strokeWidth={2.5} />
    <Path d="M160 49h17m-17 14h17m-17 14h10" stroke="#cde5df" strokeWidth={3.5} />
    <Path d="M113 58h14v37a7 7 0 0 1-14 0Z" fill="#ffffff" />
    <Path d="M113 76h14v19a7 7 0 0 1-14 0Z" fill="#ff733e" />
    <Path d="M113 56h14" stroke="#244c44" strokeWidth={7} />
    <Path d="M194 101c-11-7-17-14-17-21a9 9 0 0 1 17-4 9 9 0 0 1 17 4c0 7-6 14-17 21Z" fill="#ff970a" />
    <Path d="M183 86h6l3-5 4 9 2-4h7" stroke="#ffffff" strokeWidth={2} />
    <Path d="M62 36v12m-6-6h12M258 74v10m-5-5h10" stroke="#66d1af" strokeWidth={3} />
    <Circle cx={78} cy={82} r={4} fill="#ffc16c" />
    <Circle cx={240} cy={40} r={4} fill="#ffc16c" />
  </Svg>
)
