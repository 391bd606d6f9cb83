/*
 * Draws the loading dots at a size that fits a button, white unless the theme is "orange". `style`
 * comes last and can replace the 70 points.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { LoadingDots } from '@/ui/loading/LoadingDots'

type MiniLoaderProps = {
  /** "orange" for white buttons, none for coloured ones. */
  theme?: 'orange' | ''
  style?: StyleProp<ViewStyle>
}

export function MiniLoader({ theme, style }: MiniLoaderProps) {
  return <LoadingDots look={theme === 'orange' ? 'orange' : 'white'} style={[styles.size, style]} />
}

const styles = StyleSheet.create({ size: { width: 70, height: 70 } })
