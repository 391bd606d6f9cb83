/*
 * Two card backgrounds, each a gradient from the top right towards the lower left with faint white
 * shapes drawn over it. The shapes scale with the card and are cropped where its proportions
 * differ from their view box.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import { Circle, Path, Svg } from 'react-native-svg'

// Both fill their card. They are deep enough for its white title wherever that stands.

export const OrangeMasonBG = () => (
  <LinearGradient
    colors={['#ffa930', '#ee7f00']}
    start={{ x: 1, y: 0 }}
    end={{ x: 0.2, y: 1 }}
    style={styles.fill}
  >
    <Svg width="100%" height="100%" viewBox="0 0 144 144" preserveAspectRatio="xMidYMid slice" fill="none">
      <Path d="M144 52c-30 2-48 20-54 44s-20 42-44 48h98Z" fill="#ffffff" opacity={0.12} />
      <Circle cx={142} cy={92} r={30} stroke="#ffffff" strokeWidth={9} opacity={0.14} />
      <Path d="M108 66v10m-5-5h10" stroke="#ffffff" strokeWidth={2.5} strokeLinecap="round" opacity={0.5} />
    </Svg>
  </LinearGradient>
)

/**
 * Drawn for a wide, low card. When the sides are cropped, xMax keeps the right edge, where the
 * shapes are.
 */
export const GreenMasonBG = () => (
  <LinearGradient
    colors={['#1fbd89', '#048a60']}
    start={{ x: 1, y: 0 }}
    end={{ x: 0.2, y: 1 }}
    style={styles.fill}
  >
    <Svg width="100%" height="100%" viewBox="0 0 144 76" preserveAspectRatio="xMaxYMid slice" fill="none">
      <Path d="M144 4c-26 2-38 18-42 36S86 72 66 76h78Z" fill="#ffffff" opacity={0.12} />
      <Circle cx={140} cy={76} r={20} stroke="#ffffff" strokeWidth={7} opacity={0.14} />
    </Svg>
  </LinearGradient>
)

/**
 * Flex takes the height from the parent, so the card must have a height of its own.
 */
const styles = StyleSheet.create({ fill: { flex: 1 } })
