/*
 * Draws a woman on a sofa, phone in hand, a cat behind her and a calendar above. Shapes carry no
 * depth of their own: what is painted later covers what came before, so the order inside the stage
 * is the order from back to front. The sofa's arms come after the reader and hide the ends of the
 * back and the seat. All pieces use the units of the shared stage, which also hands down round
 * line ends and an empty fill.
 */
import { Circle, G, Path, Rect } from 'react-native-svg'
import { Plant, Stage } from '@/features/auth/pictures/parts'

/** A visit is booked from the sofa. */
export const BookingPicture = () => (
  <Stage tint="warm">
    <Path d="M62 140V95a33 33 0 0 1 66 0v45Z" fill="#ffeace" />
    <Path d="M68 134V95a27 27 0 0 1 54 0v39Z" fill="#e5f7f1" />
    <Circle cx={84} cy={92} r={9} fill="#ffc16c" />
    <Path d="M68 124c8-10 18-12 26-6s18 4 28-4v20H68Z" fill="#99e1ca" />
    <Path d="M95 68v66M68 102h54" stroke="#ffeace" strokeWidth={3.5} />

    <Plant x={280} />
    <Sofa />
    <Cat />
    <Reader />

    <G fill="#2f6358">
      <Rect x={42} y={184} width={34} height={84} rx={17} />
      <Rect x={236} y={184} width={34} height={84} rx={17} />
    </G>
    <Calendar />
  </Stage>
)

/**
 * The seat starts at y 212 and hides the foot of the seam, which runs down to 214. The cushion
 * turns about 223,193, its own middle (200 + 46 / 2, 170 + 46 / 2), so a moved cushion needs a new
 * centre too.
 */
const Sofa = () => (
  <>
    <Path d="M72 262v13m166-13v13" stroke="#b26a07" strokeWidth={7} />
    <Rect x={54} y={148} width={204} height={104} rx={26} fill="#398070" />
    <Path d="M156 152v62" stroke="#2f6358" strokeWidth={2.5} />
    <Rect x={62} y={212} width={188} height={44} rx={14} fill="#489988" />
    <Rect x={200} y={170} width={46} height={46} rx={11} transform="rotate(12 223 193)" fill="#ffd59d" />
    <Path d="M210 178c8 6 20 9 30 8m-33 6c8 6 20 9 30 8" stroke="#ffac3b" strokeWidth={2.5} />
  </>
)

/**
 * The body's flat underside lies at y 150, two units below the top of the sofa's back at 148, so
 * the cat rests on it. The tail goes first and its root vanishes under the body.
 */
const Cat = () => (
  <>
    <Path d="M236 146c10 4 12 14 8 24" stroke="#ff970a" strokeWidth={6} />
    <Path
      d="M192 150c0-12 12-20 26-20s24 8 24 20Zm-5-18 1-9 7 5h6l7-5 1 9c1 2 1 4 1 6a11 11 0 0 1-24 0c0-2 0-4 1-6Z"
      fill="#ffac3b"
    />
    <Path d="M191 138q2 2 4 0m6 0q2 2 4 0m-8 4.5q1 1 2 0m23-9.5v6m7-4v6" stroke="#b26a07" strokeWidth={1.8} />
  </>
)

/**
 * The far arm is painted before the body, the near arm after it. The near arm ends at 159,175,
 * where the hand starts, and the telephone covers the fingertips. The head has its own origin at
 * 124,120, so hair and features tilt with it by 10 degrees.
 */
const Reader = () => (
  <>
    <Path d="M126 164c10 10 20 14 34 10" stroke="#e88500" strokeWidth={13} />
    <Path d="M112 102c-18 2-24 20-22 36 1 12-5 18-3 28 14 5 30 1 34-12l4-32Z" fill="#19302c" />

    <G strokeWidth={24}>
      <Path d="m128 210 60-32 20 46" stroke="#ffeace" />
      <Path d="m126 212 48-24 10 38" stroke="#fffaf3" />
    </G>
    <Path d="M212 230h12" stroke="#a5633b" strokeWidth={11} />
    <Path d="M186 231h14" stroke="#b9744a" strokeWidth={11} />

    <Path
      d="M100 164c2-11 12-17 22-17s18 7 20 19c2 16 2 32 4 46 1 8-4 14-14 14h-24c-10 0-14-6-13-16 1-18 2-32 5-46Z"
      fill="#ff970a"
    />
    <Path d="M119 136v14" stroke="#a5633b" strokeWidth={12} />
    <G transform="translate(124 120) rotate(10)">
      <Circle r={18} fill="#b9744a" />
      <Path d="M18-5C16-20 2-27-10-21-23-15-24 2-18 12c6-2 11-9 11-18C0-2 9-3 18-5Z" fill="#19302c" />
      <Circle cx={-9} cy={4} r={4} fill="#b9744a" />
      <Path d="M2 2q2.5 2 5 0m4.5 0q2 2 4 0" stroke="#19302c" strokeWidth={1.9} />
      <Path d="M5 9.5q4 3 7.5.5" stroke="#7d4526" strokeWidth={1.9} />
      <Circle cx={2} cy={7.5} r={3} fill="#ff733e" opacity={0.3} />
    </G>

    <Path d="M110 166c4 15 10 24 20 29 12-4 21-12 29-20" stroke="#ffac3b" strokeWidth={15} />
    <Path d="m160 175 6-6" stroke="#b9744a" strokeWidth={11} />
    <Rect x={163} y={144} width={15} height={27} rx={3.5} transform="rotate(16 170 157)" fill="#3c3c3c" />
  </>
)

/**
 * The days are lines of length 0.01 that the round ends turn into dots 7 wide. Columns stand 15
 * apart from x 207, and the two lower rows leave out 237 and 252. The green circle fills that gap:
 * its centre x, 244.5, is halfway between them.
 */
const Calendar = () => (
  <>
    <Path d="M171 136c0-12 5-20 16-25" stroke="#ff970a" strokeWidth={2.5} strokeDasharray="0.1 6" />
    <Rect x={196} y={40} width={88} height={78} rx={13} fill="#ffd59d" opacity={0.55} />
    <Rect x={193} y={34} width={88} height={78} rx={13} fill="#ffffff" />
    <Path d="M193 47a13 13 0 0 1 13-13h62a13 13 0 0 1 13 13v9h-88Z" fill="#ff970a" />
    <Path d="M211 29v10m52-10v10" stroke="#244c44" strokeWidth={4} />
    <Path
      d="M207 69h.01m14.99 0h.01m14.99 0h.01m14.99 0h.01m14.99 0h.01M207 84h.01m14.99 0h.01m44.99 0h.01M207 99h.01m14.99 0h.01m44.99 0h.01"
      stroke="#ffd59d"
      strokeWidth={7}
    />
    <Circle cx={244.5} cy={91} r={13} fill="#01b37a" />
    <Path d="m238.5 91 4.5 4.5 8-8.5" stroke="#ffffff" strokeWidth={3} />
  </>
)
