import { View } from 'react-native'
import { AnimationPlayer } from '@/platform/views/motion/animationPlayer'
import forwardArrow from '@/ui/animations/forwardArrow.json'

/** An arrow in a white disc of this size, which keeps nudging forward. */
export const ForwardArrow = ({ size }: { size: number }) => (
  <View style={{ width: size, height: size, alignItems: 'center', justifyContent: 'center' }}>
    {/* The disc takes up half of the animation's width. */}
    <AnimationPlayer document={forwardArrow} loop speed={1.5} style={{ width: 2 * size, height: 2 * size }} />
  </View>
)
