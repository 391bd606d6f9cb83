import { Circle, Ellipse, G, Path, Svg } from 'react-native-svg'

type Size = { width: number; height: number }

export const Flask = (size: Size) => (
  <Svg {...size} viewBox="0 0 70 72" fill="none" strokeLinecap="round" strokeLinejoin="round">
    <Circle cx={35} cy={39} r={31} fill="#fff4e6" />
    <Ellipse cx={35} cy={66} rx={22} ry={2.5} fill="#ffd59d" />
    <Path d="M29 16v16L15.5 57a5.5 5.5 0 0 0 4.8 8h29.4a5.5 5.5 0 0 0 4.8-8L41 32V16Z" fill="#ffffff" />
    <Path d="M22 45c8-4 16 4 26 0l6.5 12a5.5 5.5 0 0 1-4.8 8H20.3a5.5 5.5 0 0 1-4.8-8Z" fill="#33c295" />
    <Path
      d="M29 16v16L15.5 57a5.5 5.5 0 0 0 4.8 8h29.4a5.5 5.5 0 0 0 4.8-8L41 32V16M26 16h18"
      stroke="#244c44"
      strokeWidth={2.2}
    />
    <Circle cx={30} cy={56} r={2.8} fill="#ccf0e4" />
    <Circle cx={41} cy={53} r={1.8} fill="#ccf0e4" />
    <Circle cx={35} cy={37} r={2} fill="#99e1ca" />
    <Circle cx={33} cy={9} r={2.6} fill="#ff970a" />
    <Circle cx={41} cy={4} r={1.8} fill="#ffc16c" />
  </Svg>
)

export const Dna = (size: Size) => (
  <Svg {...size} viewBox="0 0 75 66" fill="none" strokeLinecap="round">
    <Circle cx={39} cy={33} r={31} fill="#e5f7f1" />
    <G transform="translate(39 33) rotate(38)">
      <Path d="M-9-28H9M-6-22H6M-6-6H6M-10 0h20M-6 6H6M-6 22H6M-9 28H9" stroke="#99e1ca" strokeWidth={2.4} />
      <Path d="M11-32C11-14-11-14-11 0s22 14 22 32" stroke="#ff970a" strokeWidth={3.6} />
      <Path d="M-11-32C-11-14 11-14 11 0s-22 14-22 32" stroke="#087351" strokeWidth={3.6} />
    </G>
    <Circle cx={8} cy={17} r={2.6} fill="#ffc16c" />
    <Circle cx={70} cy={54} r={2} fill="#33c295" />
  </Svg>
)
