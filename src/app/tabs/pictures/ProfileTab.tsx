import { StyleSheet } from 'react-native'
import { Circle, Defs, Path, RadialGradient, Stop, Svg } from 'react-native-svg'

/** The shimmer that turns behind the disc. */
export const Gleam = () => (
  <Svg width={150} height={150} viewBox="0 0 150 150">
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
    <Circle cx={75} cy={75} r={75} fill="url(#tabGleamWarm)" />
    <Circle cx={75} cy={75} r={75} fill="url(#tabGleamFresh)" />
  </Svg>
)

/** A person on a soft, not quite round disc that is lit from above, in a box of 60 points. */
export const PersonOnDisc = () => (
  <Svg width={60} height={60} viewBox="0 0 60 60" style={styles.person}>
    <Defs>
      <RadialGradient id="tabShade">
        <Stop offset="0" stopColor="#ff970a" stopOpacity={0.9} />
        <Stop offset="1" stopColor="#ff970a" stopOpacity={0} />
      </RadialGradient>
      <RadialGradient id="tabBlob" cx="30%" cy="24%" r="85%">
        <Stop offset="0" stopColor="#ffb44f" />
        <Stop offset="0.55" stopColor="#ff970a" />
        <Stop offset="1" stopColor="#f07f00" />
      </RadialGradient>
      <RadialGradient id="tabSpark">
        <Stop offset="0" stopColor="#ffffff" stopOpacity={0.8} />
        <Stop offset="1" stopColor="#ffffff" stopOpacity={0} />
      </RadialGradient>
    </Defs>
    <Circle cx={18} cy={42} r={23} fill="url(#tabShade)" />
    <Path
      d="M31.4 9.2c9.8-.6 19 7.6 19.4 18.6.4 12.2-8 22.6-20 23C18.2 51.2 9 42.4 9.2 30.4 9.4 18.6 19.4 10 31.4 9.2Z"
      fill="url(#tabBlob)"
    />
    <Circle cx={45} cy={15} r={20} fill="url(#tabSpark)" />
    <Circle cx={30} cy={25} r={4.4} fill="#ffffff" />
    <Path d="M21.75 40c0-5.6 3.25-8.8 8.25-8.8s8.25 3.2 8.25 8.8Z" fill="#ffffff" />
  </Svg>
)

// Without this, a browser draws the gleam on top, since the gleam is positioned absolutely.
const styles = StyleSheet.create({ person: { position: 'relative' } })
