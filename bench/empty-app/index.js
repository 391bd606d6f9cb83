import { createElement } from 'react'
import { AppRegistry, Text } from 'react-native'

// The least app of the same stack: what the real one's start is measured against.
const Ready = () => createElement(Text, { testID: 'ready' }, 'Ready')

AppRegistry.registerComponent('main', () => Ready)
AppRegistry.runApplication('main', { rootTag: document.getElementById('root') })
