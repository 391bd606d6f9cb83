import { enableFreeze } from 'react-native-screens'
import type { FreezableScreenProps } from './freezableScreen.types'

// The phones' own screens know best whether a screen is out of sight. During a swipe back it is still in sight.
enableFreeze()

export const FreezableScreen = ({ children }: FreezableScreenProps) => children
