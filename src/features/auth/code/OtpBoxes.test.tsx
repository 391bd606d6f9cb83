/*
 * Checks what the boxes make of text that the phone's field reports after a code was refused. Each
 * case starts from the refused "1234", feeds in one or more texts and compares the value that is
 * left.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { OtpBoxes } from '@/features/auth/code/OtpBoxes'

/**
 * Plays the parent's part. The code counts as wrong just while it is "1234", so the first accepted
 * change lifts the error.
 */
function Boxes() {
  const [code, setCode] = useState('1234')
  return <OtpBoxes value={code} length={4} onChange={setCode} isWrong={code === '1234'} />
}

// The texts that the phone's field reports one after the other.
test.each([
  ['the next digit begins a new code', ['12345'], '5'],
  ['so does one that is typed before the old digits', ['51234'], '5'],
  ['or among them', ['12534'], '5'],
  ['the phone may report the next digit before the old code is gone', ['12345', '123456'], '56'],
  ['a read code replaces the old one', ['5678'], '5678'],
  ['also if it comes after the old digits', ['12345678'], '5678'],
  ['or before them', ['12991234'], '1299'],
  ['a whole message may be pasted', ['1234Your code is 5678.'], '5678'],
  ['a single digit can be mended', ['123', '1235'], '1235'],
  ['a letter changes nothing', ['1234x'], '1234'],
])('after a refused code %s', (_what, texts, expected) => {
  // In the case with two texts, "12345" leaves "5" and lifts the error. "123456" still contains
  // the old code, and the result is "56" because the boxes remember what was refused.
  render(<Boxes />)
  for (const text of texts) fireEvent.changeText(screen.getByTestId('otp'), text)
  expect(screen.getByTestId('otp').props.value).toBe(expected)
})
