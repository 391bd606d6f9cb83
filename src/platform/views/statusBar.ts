import { StatusBar as PhoneBar } from 'react-native'
import type { StatusBar } from './statusBar.types'

export const statusBar: StatusBar = { setStyle: style => PhoneBar.setBarStyle(`${style}-content`, true) }
