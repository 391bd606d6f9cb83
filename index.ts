import { AppRegistry } from 'react-native'
import { Headless } from '@/app/Headless'

AppRegistry.registerComponent('Patient', () => Headless)
