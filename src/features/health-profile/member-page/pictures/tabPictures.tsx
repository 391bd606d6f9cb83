/*
 * Draws the pictures of the two tabs, the glow behind the chosen one and the icon of the member
 * switch, all as inline SVG. The tab pictures scale with `size` and pick one of two palettes,
 * while the glow and the switch icon have a fixed size. The glow fades from an opacity of 0.28 in
 * its middle to 0 at its rim, so no edge is seen.
 */
import { Circle, Defs, Ellipse, G, Path, RadialGradient, Rect, Stop, Svg } from 'react-native-svg'

/**
 * `size` is both width and height. `isActive` changes only colours, so the shapes stay in place
 * when a tab is chosen.
 */
type TabPictureProps = { size: number; isActive: boolean }

/** A clipboard with a heartbeat, and a drop of blood. */
export const SnapshotPicture = ({ size, isActive }: TabPictureProps) => {
  // Both palettes must list their colours in the order of these names, since they are matched by
  // position.
  const [board, paper, line, clip, drop] = isActive
    ? ['#ff970a', '#ffffff', '#01b37a', '#ffc16c', '#f0584f']
    : ['#3c3c3c', '#5a5a5a', '#8a8a8a', '#4a4a4a', '#8a8a8a']
  // Later shapes cover earlier ones. The drop therefore comes after the clipboard, and its dark
  // outline separates the two. The active outline has the same value as `PageColors.chosenTab`.
  // All measures are in units of the 60 by 60 view box: at a size of 30, a stroke of 2 is 1 point
  // wide.
  return (
    <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
      <Rect x={11} y={10} width={33} height={42} rx={6} fill={board} />
      <Rect x={15} y={16} width={25} height={32} rx={3} fill={paper} />
      <Path d="M21 9.500a3 3 0 0 1 3-3h7a3 3 0 0 1 3 3V14H21Z" fill={clip} />
      <Path
        d="M18 30h5l2.5-6 4 11 2.5-5h5"
        stroke={line}
        strokeWidth={2.25}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Path d="M19 41h11" stroke={line} strokeWidth={2} strokeLinecap="round" opacity={0.45} />
      <Path
        d="M45 34c4.5 5.5 6.5 8.7 6.5 11.600a6.5 6.5 0 0 1-13 0C38.5 42.7 40.5 39.5 45 34Z"
        fill={drop}
        stroke={isActive ? '#222222' : '#181818'}
        strokeWidth={2}
      />
      <Path d="M42 46a3.2 3.2 0 0 0 2.6 3" stroke={paper} strokeWidth={1.5} strokeLinecap="round" />
    </Svg>
  )
}

/** A folder with two papers in it. */
export const RecordsPicture = ({ size, isActive }: TabPictureProps) => {
  const [back, front, paper, line, sign] = isActive
    ? ['#0b8f6a', '#01b37a', '#ffffff', '#9cccbf', '#ffffff']
    : ['#3c3c3c', '#4a4a4a', '#5a5a5a', '#8a8a8a', '#8a8a8a']
  // The order makes the papers look tucked in: first the folder's back, then the tilted papers,
  // then its front. The front begins at y = 27 and so hides the lower ends of the papers, which
  // reach down to about 36.
  return (
    <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
      <Path
        d="M8 20a4 4 0 0 1 4-4h11l4.5 5H48a4 4 0 0 1 4 4v20a4 4 0 0 1-4 4H12a4 4 0 0 1-4-4Z"
        fill={back}
      />
      <G strokeLinecap="round">
        <Rect x={15} y={9} width={19} height={27} rx={3} fill={paper} transform="rotate(-6 24 22)" />
        <Path d="m18.5 16.5 9-1m-8.5 5.5 11-1.2" stroke={line} strokeWidth={2} />
        <Rect x={29} y={12} width={17} height={25} rx={3} fill={paper} transform="rotate(7 37 24)" />
        <Path d="m35 18.5 7 .9m-7.6 3.6 6 .8" stroke={line} strokeWidth={2} />
      </G>
      <Path
        d="M6.3 30.500a3 3 0 0 1 3-3.500h41.400a3 3 0 0 1 3 3.500l-2.6 17a4 4 0 0 1-4 3.500H12.900a4 4 0 0 1-4-3.500Z"
        fill={front}
      />
      <Path d="M30 34.500v9M25.5 39h9" stroke={sign} strokeWidth={2.75} strokeLinecap="round" />
    </Svg>
  )
}

/** The light behind the picture of the chosen tab. */
export const TabGlow = () => (
  <Svg width={130} height={110} viewBox="0 0 130 110">
    <Defs>
      <RadialGradient id="tab-glow" cx="50%" cy="50%" rx="50%" ry="50%">
        <Stop offset="0" stopColor="#ffac3b" stopOpacity={0.28} />
        <Stop offset="1" stopColor="#ffac3b" stopOpacity={0} />
      </RadialGradient>
    </Defs>
    <Ellipse cx={65} cy={55} rx={65} ry={55} fill="url(#tab-glow)" />
  </Svg>
)

/** Two people, and the switch from one to the other. */
export const SwitchIcon = () => (
  <Svg width={26} height={26} viewBox="0 0 26 26" fill="none">
    <G stroke="#ffffff" strokeWidth={1.75} strokeLinecap="round" strokeLinejoin="round">
      <Circle cx={9} cy={8.5} r={3.25} />
      <Path d="M3 20.500c.4-4 2.7-6 6-6 1.3 0 2.5.3 3.4.9" />
      <Path d="M15.5 9h7m0 0-2.5-2.500M22.5 9 20 11.500M22.5 18h-7m0 0 2.5-2.500M15.5 18l2.5 2.5" />
    </G>
  </Svg>
)
