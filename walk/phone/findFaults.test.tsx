/*
 * Draws small trees and hands their JSON to `findFaults`: each faulty one must give exactly one
 * fault, and the sound one none.
 */
import { render, screen } from '@testing-library/react-native'
import { createElement } from 'react'
import { Image, Text, TextInput, View } from 'react-native'
import { findFaults } from './findFaults'

/**
 * With 0, `count && …` gives 0 and not false, and React draws that number as text.
 */
const count = 0

test.each([
  ['a number in a view', () => <View>{count && <Text>Tests</Text>}</View>, 'Text outside <Text>: "0"'],
  [
    'a space between views',
    () => (
      <View>
        <View /> <View />
      </View>
    ),
    'Text outside <Text>: " "',
  ],
  ['a browser’s element', () => <View>{createElement('div')}</View>, '<div>'],
  ['a dialog that only holds others', () => <View role="dialog" aria-label="Cart" />, 'away: Cart'],
  ['a browser’s length', () => <View style={[{ height: 4 }, { width: '100vw' as '100%' }]} />, '100vw'],
  [
    'an SVG in an image',
    () => <Image source={{ uri: 'https://media.example/fever.svg?v=2' }} />,
    'fever.svg',
  ],
])('%s is a fault', (_name, Drawn, words) => {
  render(<Drawn />)
  expect(findFaults(screen.toJSON())).toEqual([expect.stringContaining(words)])
})

// The inner text passes because its parent is a `Text` too. The folder `/svg/` in the address
// passes because the pattern needs a dot before "svg".
test('texts in texts and fields, and photographs, are none', () => {
  render(
    <View>
      <Text>
        Only <Text>{count}</Text>
      </Text>
      <TextInput>Asha</TextInput>
      <Image source={{ uri: 'https://media.example/svg/fever.png' }} />
    </View>,
  )
  expect(findFaults(screen.toJSON())).toEqual([])
})
