import { StyleSheet } from 'react-native'
import { system } from '@/platform/device/system'
import { isEmptyObject } from '@/ui/text/isEmptyObject'
import { composeTextStyle } from '@/ui/text/textStyle'

const red = { color: 'red' }
const bold = { fontFamily: 'Manrope-Bold', fontWeight: '300' } as const
const small = { fontSize: 10, color: 'blue' }

afterEach(() => jest.restoreAllMocks())

test.each([
  ['nothing given', undefined, undefined, { color: '#3c3c3c', fontFamily: 'Montserrat-Medium' }],
  ['a record, then the custom style', red, small, { color: 'blue', fontSize: 10 }],
  ['the custom style, then a list', [red, bold], small, { color: 'red', fontSize: 10 }],
])('the order of styles: %s', (_name, style, customStyle, expected) => {
  expect(StyleSheet.flatten(composeTextStyle(style, customStyle))).toMatchObject(expected)
})

test('the family alone chooses the face, and iOS wants its weight as well', () => {
  jest.replaceProperty(system, 'os', 'android')
  expect(composeTextStyle([bold, {}], undefined).slice(2)).toEqual([{ fontFamily: 'Manrope-Bold' }, {}])
  jest.replaceProperty(system, 'os', 'ios')
  expect(composeTextStyle([bold, {}, red], undefined).slice(2)).toEqual([
    { fontFamily: 'Manrope-Bold', fontWeight: '700' },
    {},
    { color: 'red', fontWeight: 'normal' },
  ])
  expect(bold.fontWeight).toBe('300')
})

test.each([undefined, null, 0, 'text', {}, []])('%p is empty', value => {
  expect(isEmptyObject(value)).toBe(true)
})

test.each([{ a: undefined }, [0]])('%p is not empty', value => {
  expect(isEmptyObject(value)).toBe(false)
})
