import { AppRegistry } from 'react-native'
import { Headless } from '@/app/Headless'
import { runApp } from '@/platform/runApp'

AppRegistry.registerComponent('Patient', () => Headless)
runApp('Patient')
