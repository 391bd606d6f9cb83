import type { ComponentType } from 'react'
import { StyleSheet } from 'react-native'
import { Circle, G, Path, Svg } from 'react-native-svg'

type Props = { size?: number }

/** A plate between a fork and a knife. */
const Table = ({ size = 24, isFasting }: Props & { isFasting?: boolean }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" role="presentation" style={styles.picture}>
    <G stroke="#244c44" strokeWidth={1.25} strokeLinecap="round" strokeLinejoin="round">
      <Path d="M1.25 5.5v3.75a1.5 1.5 0 0 0 3 0V5.5m-1.5 0v13" />
      <Path d="M22.5 18.5v-13c-1.7 1-2.4 3.8-2.25 7.25h2.25" />
      <Circle cx={12.25} cy={12} r={6} fill={isFasting ? '#fff4e6' : '#e5f7f1'} />
    </G>
    {isFasting ? (
      <Path d="m10 9.75 4.5 4.5m0-4.5-4.5 4.5" stroke="#ff970a" strokeWidth={1.75} strokeLinecap="round" />
    ) : (
      <Circle cx={12.25} cy={12} r={3} fill="#01b37a" />
    )}
  </Svg>
)

// A browser would have it give way to a long text beside it.
const styles = StyleSheet.create({ picture: { flexShrink: 0 } })

const MealRequired = (props: Props) => <Table {...props} />
const FastingRequired = (props: Props) => <Table {...props} isFasting />

export type PreRequisiteIcon = ComponentType<Props>

/** By the scheduler's key for what a collection asks of the patient. */
export const PRE_REQUISITES_TO_ICONS_MAP = { meal: MealRequired, fasting: FastingRequired }

/** The drawings bring no background of their own, so they serve on any. */
export const PRE_REQUISITES_TO_ICONS_MAP_WITHOUT_BACKGROUND = PRE_REQUISITES_TO_ICONS_MAP
