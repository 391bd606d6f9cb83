import { Circle, Ellipse, G, Path, Svg } from 'react-native-svg'

/** A magnifier over a rack of samples, at the place where one is missing. */
export const NoSearchFound = () => (
  <Svg width={184} height={86} viewBox="0 0 184 86" fill="none" strokeLinecap="round" strokeLinejoin="round">
    <Path d="M18 56C14 24 48 4 94 4s74 20 72 50c-1 20-22 26-74 26S20 74 18 56Z" fill="#ffe5c2" />
    <Ellipse cx={92} cy={81} rx={80} ry={4} fill="#ffd59d" />

    <Path d="M40 30h13v36a6.5 6.5 0 0 1-13 0Zm21-6h13v42a6.5 6.5 0 0 1-13 0Z" fill="#ffffff" />
    <Path d="M40 46h13v20a6.5 6.5 0 0 1-13 0Z" fill="#ff733e" />
    <Path d="M61 40h13v26a6.5 6.5 0 0 1-13 0Z" fill="#33c295" />
    <Path d="M39 29h15m6-6h15" stroke="#244c44" strokeWidth={5} />
    <Path d="M34 56h48M34 56v22m48-22v22" stroke="#489988" strokeWidth={4} />
    <Path d="M30 78h56" stroke="#398070" strokeWidth={5} />

    <Path d="m134 56 8 8" stroke="#244c44" strokeWidth={5} />
    <Path d="m142 64 11 11" stroke="#ff970a" strokeWidth={10} />
    <Circle cx={116} cy={37} r={25} fill="#ffffff" stroke="#244c44" strokeWidth={5} />
    <Path d="M99 33a18 18 0 0 1 8-11" stroke="#ccf0e4" strokeWidth={3} />
    <G stroke="#01b37a" strokeWidth={4}>
      <Path d="M109.5 31a7 7 0 1 1 10.5 6c-2.5 1.5-3.5 2.5-3.5 5" />
      <Path d="M116.5 49.5v.1" strokeWidth={4.75} />
    </G>

    <Path d="M160 14v8m-4-4h8" stroke="#01b37a" strokeWidth={2} />
    <Circle cx={20} cy={24} r={3} fill="#ffc16c" />
    <Circle cx={174} cy={40} r={2} fill="#ffc16c" />
  </Svg>
)
