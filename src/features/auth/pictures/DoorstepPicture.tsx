/*
 * Draws an open front door with a visitor on the mat, waving and carrying a case. The doorway is
 * painted first, then the garland over its upper edge, the mat, and the visitor who stands on it.
 * Nothing is clipped or measured: pieces meet because their numbers agree, so moving one means
 * moving its neighbours. The visitor is built around x 164, the middle of the stage.
 */
import { Circle, G, Path, Rect } from 'react-native-svg'
import { Face, Plant, Stage } from '@/features/auth/pictures/parts'

/** The phlebotomist has come to the door. */
export const DoorstepPicture = () => (
  <Stage tint="fresh">
    <Path d="M264 104V88" stroke="#398070" strokeWidth={3} />
    <Path d="M254 118h20l10 32h-40Z" fill="#fff4e6" opacity={0.8} />
    <Path d="M251 119a13 13 0 0 1 26 0Z" fill="#ffac3b" />

    <Doorway />
    <Garland />
    <Path d="M120 270h88l14 15H106Z" fill="#489988" />
    <Path d="M117 281h94" stroke="#85c4b7" strokeWidth={2} strokeDasharray="4 6" />
    <Visitor />
    <Plant x={264} />
  </Stage>
)

/**
 * The garden needs no clipping, since its meadow has the same sides as the opening, x 107 and 221.
 * The door leaf hangs on the left side. It is 216 high at the hinge (61 to 277) and higher at its
 * free edge, which makes it swing towards us.
 */
const Doorway = () => (
  <>
    <Path d="M98 277V62a10 10 0 0 1 10-10h112a10 10 0 0 1 10 10v215Z" fill="#ffffff" />
    <Path d="M107 277V67a6 6 0 0 1 6-6h102a6 6 0 0 1 6 6v210Z" fill="#fff4e6" />
    <Circle cx={198} cy={96} r={11} fill="#ffd59d" />
    <Path d="M107 196c16-12 30-14 46-6s38 2 68-14v101H107Z" fill="#ccf0e4" />
    <Path d="M204 190v-26" stroke="#85c4b7" strokeWidth={4} />
    <Path d="M188 154c0-16 8-28 16-28s16 12 16 28-8 20-16 20-16-4-16-20Z" fill="#99e1ca" />
    <Path d="M148 277c-4-26 0-48 8-66h14c6 22 20 44 40 66Z" fill="#fffaf3" />
    <Path d="M107 61 62 47a4 4 0 0 0-5 4v229a3 3 0 0 0 4 3l46-6Z" fill="#ff970a" />
    <Path d="m99 74-32-9v86l32-1Zm0 88-32 1v98l32-4Z" fill="#ffac3b" />
    <Path d="M62 150v14" stroke="#fff4e6" strokeWidth={4} />
  </>
)

/**
 * After each closed leaf the pen returns to that leaf's start, so the moves add up: 120, then 147,
 * 180 and 207. The flowers are dots made by round line ends, and they cover both ends of the
 * string.
 */
const Garland = () => (
  <>
    <Path d="M106 60c18 12 36 12 58 4 22 8 40 8 58-4" stroke="#398070" strokeWidth={2} />
    <Path
      d="M120 67c5 5 5 12 1 18-5-6-5-13-1-18Zm27 2c5 5 5 12 1 18-5-6-5-13-1-18Zm33 0c5 5 5 12 0 18-5-6-4-13 0-18Zm27-2c5 5 4 12 0 18-5-6-4-13 0-18Z"
      fill="#01b37a"
    />
    <Path d="M107 61h.01M134 70h.01M164 65h.01M194 70h.01M221 61h.01" stroke="#ff970a" strokeWidth={12} />
  </>
)

/**
 * Forearms come before the sleeves, which hide the elbows: one forearm starts at 126,164 and its
 * sleeve bends at 127,165. The other forearm ends at 201,206, on the handle of the case, so arm
 * and case must move together. The cap follows the hair, and the face comes after both.
 */
const Visitor = () => (
  <>
    <Path d="M144 194h40l2 68h-18l-3-46h-2l-3 46h-18Z" fill="#244c44" />
    <Path d="M139 271c0-7 4-10 10-10h12v10Zm50 0c0-7-4-10-10-10h-12v10Z" fill="#ffffff" />
    <Path d="M139 271h22v3h-22Zm28 0h22v3h-22Z" fill="#ff970a" />

    <Path d="m126 164-9-30m81 42 3 30" stroke="#c98a5e" strokeWidth={12} />
    <Path
      d="M111 128c-3-4-4-9-2-15 1-3 4-3 5 0l1 4 1-9c0-3 5-3 5 0v8l3-6c1-3 5-2 4 1l-2 10c-1 6-3 10-7 11Z"
      fill="#c98a5e"
    />
    <Path d="m146 144-19 21-3-10" stroke="#33c295" strokeWidth={16} />
    <Path
      d="M140 148c2-10 10-15 24-15s22 5 24 15c2 18 2 36 2 54 0 3-2 4-4 4h-44c-2 0-4-1-4-4 0-18 0-36 2-54Z"
      fill="#01b37a"
    />
    <Path d="M156 133h16l-8 12Z" fill="#a86a42" />
    <Path d="m155 132.5 9 13.5 9-13.5" stroke="#ccf0e4" strokeWidth={3.5} />
    <Path d="M164 147v13" stroke="#244c44" strokeWidth={2} />
    <Rect x={156} y={160} width={16} height={21} rx={3} fill="#ffffff" />
    <Circle cx={164} cy={167} r={3.5} fill="#ffac3b" />
    <Path d="M160 175h8" stroke="#489988" strokeWidth={2} />

    <Path d="M164 122v12" stroke="#a86a42" strokeWidth={12} />
    <Path d="M146 112h36" stroke="#c98a5e" strokeWidth={8} />
    <Circle cx={164} cy={109} r={18} fill="#c98a5e" />
    <Path d="M145.5 108v-8h37v8c-3-1-4-4-4-7h-29c0 3-1 6-4 7Z" fill="#19302c" />
    <Path d="M145 100c0-12 8-19 19-19s19 7 19 19Z" fill="#01b37a" />
    <Path d="M145 100h36c6 0 9-1 12-4" stroke="#087351" strokeWidth={4.5} />
    <Path d="M164 86c2.5 3 4 5 4 7a4 4 0 0 1-8 0c0-2 1.5-4 4-7Z" fill="#ffffff" />
    <Face x={164} y={108.5} lips="#7d4526" />

    <Path d="m183 149 14 25" stroke="#33c295" strokeWidth={16} />
    <SampleCase />
  </>
)

/**
 * The box hides the feet of the handle, which end at 216, below its top at 214. The stripe is 46
 * long, and its round ends add 1.5 on either side, which gives exactly the box's width of 49.
 */
const SampleCase = () => (
  <G>
    <Path d="M192 216v-5a5 5 0 0 1 5-5h9a5 5 0 0 1 5 5v5" stroke="#244c44" strokeWidth={3.5} />
    <Rect x={177} y={214} width={49} height={37} rx={8} fill="#ff970a" />
    <Path d="M178.5 227h46" stroke="#ffc16c" strokeWidth={3} />
    <Circle cx={201.5} cy={231} r={10.5} fill="#ffffff" />
    <Path d="M201.5 224c3 3.5 5 6 5 8.5a5 5 0 0 1-10 0c0-2.5 2-5 5-8.5Z" fill="#01b37a" />
  </G>
)
