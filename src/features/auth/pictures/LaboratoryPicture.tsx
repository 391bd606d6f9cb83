import { Circle, G, Path, Rect } from 'react-native-svg'
import { Stage } from '@/features/auth/pictures/parts'

/** Every sample is tested with care. */
export const LaboratoryPicture = () => (
  <Stage tint="warm">
    <Rect x={50} y={70} width={74} height={54} rx={9} fill="#ffffff" />
    <Path d="M60 84v26h54" stroke="#ffd59d" strokeWidth={3} />
    <Path d="M67 103c8 0 8-16 16-16s8 10 14 10 8-10 15-12" stroke="#01b37a" strokeWidth={3.5} />

    <Path d="M234 104h48" stroke="#ffc16c" strokeWidth={6} />
    <Path d="M238 101V84a2 2 0 0 1 2-2h8a2 2 0 0 1 2 2v17Z" fill="#99e1ca" />
    <Path d="M239.5 90h9" stroke="#ffffff" strokeWidth={3} />
    <Path d="m258 101 6-13v-9h8v9l6 13Z" fill="#489988" />
    <Path d="M262 79h12" stroke="#2f6358" strokeWidth={3} />

    <Scientist />
    <Desk />
    <Microscope />
    <Rack />
  </Stage>
)

/**
 * The raised hand is painted in two parts, the palm before the test tube and the fingers after it,
 * so that the hand closes around the glass. The tube is drawn upright and turned by 14 degrees as
 * a group, which keeps its contents in line. The eyes come after the tinted lenses and stay dark.
 */
const Scientist = () => (
  <>
    <Path d="M152 94c-10 6-12 22-8 34h44c4-12 2-28-6-34Z" fill="#19302c" />
    <Circle cx={166} cy={76} r={11} fill="#19302c" />
    <Path d="M132 164c3-12 14-18 34-18s31 6 34 18c4 22 5 44 6 62h-80c1-20 2-42 6-62Z" fill="#ffffff" />
    <Path d="m140 170-11 26-3 1" stroke="#e5f4f0" strokeWidth={17} />
    <Path d="m119 198-5-2" stroke="#33c295" strokeWidth={11} />
    <Path d="M166 134v12" stroke="#7d4526" strokeWidth={13} />
    <Path d="M155 146h22l-11 26Z" fill="#01b37a" />
    <Path d="m154 145 12 30 12-30M166 178v44" stroke="#e5f4f0" strokeWidth={3.5} />
    <Path d="M180 190h14" stroke="#ff970a" strokeWidth={3} />

    <Circle cx={166} cy={116} r={19} fill="#8d5534" />
    <Path
      d="M146 116c-3-18 6-29 20-29s23 11 20 29c-2-9-7-15-13-17-8 5-18 7-24 6-1 3-2 7-3 11Z"
      fill="#19302c"
    />
    <G stroke="#ff970a" strokeWidth={2.2}>
      <Circle cx={158} cy={116} r={6.5} fill="#ffffff" fillOpacity={0.35} />
      <Circle cx={174} cy={116} r={6.5} fill="#ffffff" fillOpacity={0.35} />
      <Path d="M165 115.5h2m14-.5 4-1m-34 1-4-1" />
    </G>
    <Path d="M159 116v1m16-1v1" stroke="#19302c" strokeWidth={2.8} />
    <Path d="M160.5 126.5q5.5 4 11 0" stroke="#4a2513" strokeWidth={2} />

    <Path d="m194 168 22 22-2-28" stroke="#e5f4f0" strokeWidth={17} />
    <Path d="m214 158-1-8" stroke="#33c295" strokeWidth={13} />
    <G transform="rotate(14 214 136)">
      <Path d="M208 112h12v34a6 6 0 0 1-12 0Z" fill="#e5f7f1" />
      <Path d="M208 126h12v20a6 6 0 0 1-12 0Z" fill="#ff733e" />
      <Path d="M206 112h16" stroke="#244c44" strokeWidth={5} />
    </G>
    <Path d="M207 148h13" stroke="#33c295" strokeWidth={8} />
  </>
)

const Desk = () => (
  <>
    <Path d="M58 230h208v44a4 4 0 0 1-4 4H62a4 4 0 0 1-4-4Z" fill="#ffc16c" />
    <Path d="M74 246h80v20H74Zm94 0h80v20h-80Z" fill="#ffd59d" />
    <Path d="M108 256h12m82 0h12" stroke="#b26a07" strokeWidth={3.5} />
    <Path d="M42 226h240" stroke="#ff970a" strokeWidth={12} />
  </>
)

/**
 * Eyepiece, tube and lens are drawn upright around one axis, x 88.5, and then lean to the left by
 * 24 degrees together. Changing one part's width means shifting its x by half as much.
 */
const Microscope = () => (
  <>
    <Path d="M66 216h54" stroke="#244c44" strokeWidth={9} />
    <Path d="M104 216c16-10 18-38-4-50" stroke="#2f6358" strokeWidth={10} />
    <Path d="M70 201h30" stroke="#489988" strokeWidth={6} />
    <G transform="rotate(-24 88 165)">
      <Rect x={80} y={143} width={17} height={40} rx={5} fill="#398070" />
      <Rect x={82} y={131} width={13} height={14} rx={3} fill="#244c44" />
      <Rect x={84} y={183} width={9} height={10} rx={2} fill="#ffac3b" />
    </G>
    <Circle cx={108} cy={193} r={5.5} fill="#ffac3b" />
  </>
)

/**
 * All three fillings end at y 206, and only their tops differ: 198, 192 and 200. The front board
 * starts at 204 and covers the last two units of glass and filling. The upper rail crosses in
 * front of the tubes.
 */
const Rack = () => (
  <>
    <Path d="M232 186h10v20h-10Zm16 0h10v20h-10Zm16 0h10v20h-10Z" fill="#ffffff" />
    <Path d="M232 198h10v8h-10Z" fill="#ff733e" />
    <Path d="M248 192h10v14h-10Z" fill="#ffac3b" />
    <Path d="M264 200h10v6h-10Z" fill="#33c295" />
    <Path d="M226 204h54v16h-54Z" fill="#398070" />
    <Path d="M226 196h54" stroke="#398070" strokeWidth={4} />
  </>
)
