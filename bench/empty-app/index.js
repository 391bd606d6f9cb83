import { createElement } from 'react'
import { AppRegistry, Text } from 'react-native'

// The smallest possible app with the same libraries. The start of the real app is compared with it.
const Ready = () => createElement(Text, { testID: 'ready' }, 'Ready')

AppRegistry.registerComponent('main', () => Ready)
AppRegistry.runApplication('main', { rootTag: document.getElementById('root') })
