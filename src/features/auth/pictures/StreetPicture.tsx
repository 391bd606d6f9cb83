/*
 * Draws two pictures on the same canvas: a street with a house, and a rider on a scooter with
 * nothing behind. Shown at equal size, they have the same scale. The rider's group puts its origin
 * at 180,196, the middle of the canvas and ten units below the upper edge of the road, so scooter
 * and rider count their heights upwards from the ground as negative numbers.
 */
import { Circle, G, Path, Rect, Svg } from 'react-native-svg'

/**
 * Both pictures take their units from here, so a change to the view box moves them together. The
 * constant assertion keeps 'round' a literal type, where a plain string would be too wide for the
 * line properties.
 */
const canvas = {
  width: '100%',
  height: '100%',
  viewBox: '0 0 360 210',
  fill: 'none',
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const

/** The way to the customer's house. */
export const StreetPicture = () => (
  <Svg {...canvas}>
    <Path d="M0 96c40-26 84-28 124-8s88 14 128-8 76-18 108 2v128H0Z" fill="#fffaf3" />
    <Path d="M0 142c44-24 86-22 128-6s96 12 140-8 62-12 92-4v86H0Z" fill="#f3fcf9" />

    <Path d="M26 186v-66a6 6 0 0 1 6-6h30a6 6 0 0 1 6 6v66Z" fill="#e5f7f1" />
    <Path d="M62 186v-44a6 6 0 0 1 6-6h28a6 6 0 0 1 6 6v44Z" fill="#ccf0e4" />
    <Path
      d="M38 128v6m16-6v6m-16 10v6m16-6v6m-16 10v6m16-6v6m22-16v6m14-6v6m-14 10v6m14-6v6"
      stroke="#ffffff"
      strokeWidth={5}
    />
    <Path d="M126 186v-22m112 22v-26" stroke="#85c4b7" strokeWidth={4} />
    <Path
      d="M112 154c0-14 6-24 14-24s14 10 14 24-6 16-14 16-14-2-14-16Zm110-4c0-16 7-28 16-28s16 12 16 28-7 18-16 18-16-2-16-18Z"
      fill="#99e1ca"
    />

    <House />
    <Path d="M0 186h360v24H0Z" fill="#cde5df" />
    <Path d="M6 199h348" stroke="#ffffff" strokeWidth={2.5} strokeDasharray="10 14" />
  </Svg>
)

/** The phlebotomist on the way there, in the middle of a picture as large as the street's. */
export const RiderPicture = () => (
  <Svg {...canvas}>
    <G transform="translate(180 196)">
      <Scooter />
      <Rider />
    </G>
  </Svg>
)

/**
 * The roof is a thick line painted over the gable, and it hides the edge of the walls and the foot
 * of the chimney. Door, windows and roof are centred on x 304. The walls end at 186, where the
 * road begins.
 */
const House = () => (
  <>
    <Path d="M328 136v-30h9v30Z" fill="#ffc16c" />
    <Path d="M270 186v-50l34-24 34 24v50Z" fill="#ffeace" />
    <Path d="m262 140 42-30 42 30" stroke="#ff970a" strokeWidth={8} />
    <Path d="M296 186v-26a8 8 0 0 1 16 0v26Z" fill="#398070" />
    <Path d="M280 150h8v8h-8Zm40 0h8v8h-8Z" fill="#ffffff" stroke="#ffffff" strokeWidth={3} />
    <Path d="M308 172v2" stroke="#ffc16c" strokeWidth={2.5} />
  </>
)

/**
 * Each wheel is a dot 22 wide at height -11, so it touches the ground at 0. The same path, 10
 * wide, makes the hubs. The streaks trail on the left, as the scooter faces right.
 */
const Scooter = () => (
  <>
    <Path d="M-62-8h-12m6-12h-14m18-12h-8" stroke="#99e1ca" strokeWidth={2.5} />
    <Rect x={-56} y={-70} width={28} height={26} rx={5} fill="#fff4e6" />
    <Path d="M-56-65a5 5 0 0 1 5-5h18a5 5 0 0 1 5 5v3h-28Z" fill="#ffac3b" />
    <Path d="M-42-60c2.6 3.2 4.2 5 4.2 7.2a4.2 4.2 0 0 1-8.4 0c0-2.2 1.6-4 4.2-7.2Z" fill="#01b37a" />
    <Path d="M-44-22c0-13 8-20 20-20h20c2 10 4 16 12 18h6v8h-54c-3 0-4-3-4-6Z" fill="#ff970a" />
    <Path d="M-36-43h26" stroke="#244c44" strokeWidth={6} />
    <Path d="m17-18 8-34" stroke="#ff970a" strokeWidth={9} />
    <Path d="M20-22c4-4 12-4 16 2" stroke="#ff970a" strokeWidth={6} />
    <Path d="M14-58h9" stroke="#244c44" strokeWidth={4} />
    <Circle cx={28} cy={-48} r={4} fill="#ffd59d" />
    <Path d="M-28-11h.01M29-11h.01" stroke="#3c3c3c" strokeWidth={22} />
    <Path d="M-28-11h.01M29-11h.01" stroke="#d8d8d8" strokeWidth={10} />
  </>
)

/**
 * Painted after the scooter, so that the leg passes in front of it. The arm ends at 14,-57, one
 * unit from the start of the handlebar at 14,-58; moving either lets go of the grip.
 */
const Rider = () => (
  <>
    <Path d="m-16-48 22 1 1 24" stroke="#244c44" strokeWidth={11} />
    <Path d="M6-21h8" stroke="#ffffff" strokeWidth={7} />
    <Path d="m-16-50 4-22" stroke="#01b37a" strokeWidth={19} />
    <Path d="m-10-72 10 14 14 1" stroke="#33c295" strokeWidth={9} />
    <Path d="M14-57h2" stroke="#c98a5e" strokeWidth={7} />
    <Path d="M-9-84v4" stroke="#a86a42" strokeWidth={8} />
    <Circle cx={-7} cy={-93} r={11} fill="#c98a5e" />
    <Path d="M-19-91c-2-10 4-17 12-17s13 5 13 13H-8c-2 0-3 2-3 5v3c-4 0-7-1-8-4Z" fill="#01b37a" />
    <Path d="M-1-91v1" stroke="#19302c" strokeWidth={2.4} />
    <Path d="M-4-86q3 2 5 .5" stroke="#7d4526" strokeWidth={1.7} />
  </>
)
