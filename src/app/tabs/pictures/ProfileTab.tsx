import { Circle, Defs, Path, RadialGradient, Stop, Svg } from 'react-native-svg'

type LayerProps = { size: number }

type GlowProps = LayerProps & { id: string; color: string; cx?: string; cy?: string; r?: string }

/** A spot of light that fades out towards its edge. */
const Glow = ({ size, id, color, cx = '50%', cy = '50%', r = '50%' }: GlowProps) => (
  <Svg width={size} height={size} viewBox="0 0 100 100">
    <Defs>
      <RadialGradient id={id} cx={cx} cy={cy} r={r}>
        <Stop offset="0" stopColor={color} />
        <Stop offset="1" stopColor={color} stopOpacity={0} />
      </RadialGradient>
    </Defs>
    <Circle cx={50} cy={50} r={50} fill={`url(#${id})`} />
  </Svg>
)

/** What shimmers behind the disc while it turns. */
export const Gleam = ({ size }: LayerProps) => (
  <Svg width={size} height={size} viewBox="0 0 150 150">
    <Defs>
      <RadialGradient id="tabGleamWarm" cx="36%" cy="40%" r="24%">
        <Stop offset="0" stopColor="#ffac3b" />
        <Stop offset="1" stopColor="#ffac3b" stopOpacity={0} />
      </RadialGradient>
      <RadialGradient id="tabGleamFresh" cx="64%" cy="60%" r="24%">
        <Stop offset="0" stopColor="#2fd6a2" />
        <Stop offset="1" stopColor="#2fd6a2" stopOpacity={0} />
      </RadialGradient>
    </Defs>
    <Circle cx={75} cy={75} r={75} fill="#fff4e6" />
    <Circle cx={75} cy={75} r={75} fill="url(#tabGleamWarm)" />
    <Circle cx={75} cy={75} r={75} fill="url(#tabGleamFresh)" />
  </Svg>
)

export const Shade = ({ size }: LayerProps) => <Glow size={size} id="tabShade" color="#ff970a" />
export const Spark = ({ size }: LayerProps) => <Glow size={size} id="tabSpark" color="#ffffff" />

/** The soft, not quite round disc under the person. */
export const Blob = ({ size }: LayerProps) => (
  <Svg width={size} height={size} viewBox="0 0 52 52">
    <Defs>
      <RadialGradient id="tabBlob" cx="30%" cy="24%" r="85%">
        <Stop offset="0" stopColor="#ffb44f" />
        <Stop offset="0.55" stopColor="#ff970a" />
        <Stop offset="1" stopColor="#f07f00" />
      </RadialGradient>
    </Defs>
    <Path
      d="M27.4 5.2c9.8-.6 19 7.6 19.4 18.6.4 12.2-8 22.6-20 23C14.2 47.2 5 38.4 5.2 26.4 5.4 14.6 15.4 6 27.4 5.2Z"
      fill="url(#tabBlob)"
    />
  </Svg>
)

export const Avatar = ({ size, color }: LayerProps & { color: string }) => (
  <Svg width={size} height={size} viewBox="0 0 20 20" fill={color}>
    <Circle cx={10} cy={6.2} r={4.2} />
    <Path d="M10 11.8c-4.4 0-7.6 2.5-7.6 5.5 0 .9.7 1.5 1.6 1.5h12c.9 0 1.6-.6 1.6-1.5 0-3-3.2-5.5-7.6-5.5Z" />
  </Svg>
)
