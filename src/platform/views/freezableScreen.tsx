import { enableFreeze } from 'react-native-screens'
import type { FreezableScreenProps } from './freezableScreen.types'

// The phones' own screens know best when one is out of sight: during a swipe back it still is not.
enableFreeze()

export const FreezableScreen = ({ children }: FreezableScreenProps) => children
