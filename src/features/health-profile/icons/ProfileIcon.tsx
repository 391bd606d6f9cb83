import type { StyleProp, ViewStyle } from 'react-native'

type ProfileIconProps = {
  /** The title of a section or of a filter of records. */
  name?: string
  type?: 'active' | 'inactive' | 'default'
  style?: StyleProp<ViewStyle>
}

/** The picture of a parameter group, a section of the snapshot or a filter of records. */
export const ProfileIcon = (_: ProfileIconProps) => null
