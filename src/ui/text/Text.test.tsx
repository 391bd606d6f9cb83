import { render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { Text } from '@/ui/text/Text'

const FACE = { fontFamily: 'Manrope-Bold', color: '#ff970a' }

test('a "|" is drawn apart from the letters around it, and the text stays one', () => {
  const strong = <Text style={FACE}>15% | OFF*</Text>
  render(
    <Text style={FACE}>
      Get {strong} | Use {'CODE|7'}
    </Text>,
  )
  expect(screen.getByText('Get 15% | OFF* | Use CODE|7')).toHaveStyle(FACE)
  const bars = screen.getAllByText('|', { exact: true })
  expect(bars.map(({ props }) => StyleSheet.flatten(props.style))).toEqual(
    Array(3).fill(
      expect.objectContaining({ fontFamily: 'Montserrat-Regular', color: 'rgba(255, 151, 10, 0.4)' }),
    ),
  )
})
