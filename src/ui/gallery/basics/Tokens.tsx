/*
 * Draws the design tokens straight from the kit, one captioned row for each palette and for each
 * chosen text style. Both components walk the token objects with Object.entries, so a new step or
 * size shows up without a change here.
 */
import { StyleSheet, View } from 'react-native'
import { Row } from '@/ui/gallery/basics/Row'
import { palettes } from '@/ui/kit/palettes'
import { typography } from '@/ui/kit/typography'
import { Text } from '@/ui/text/Text'

export const Colours = () =>
  Object.entries(palettes).map(([name, steps]) => (
    <Row key={name} name={name} style={styles.palette}>
      {Object.entries(steps).map(([step, color]) => (
        <View key={step} style={[styles.step, { backgroundColor: color }]} />
      ))}
    </Row>
  ))

const { Display, Heading, Title, Body, Label } = typography
/**
 * Only one variant of each family is shown, and the keys serve as captions.
 */
const groups = {
  Display: Display.Primary,
  Heading: Heading.Secondary,
  Title: Title.Primary,
  Body: Body.Primary,
  Label: Label.Secondary,
}

export const Type = () =>
  Object.entries(groups).map(([name, sizes]) => (
    <Row key={name} name={name}>
      {Object.entries(sizes).map(([size, { fontFamily, fontSize, lineHeight }]) => (
        <Text key={size} numberOfLines={1} style={{ fontFamily, fontSize, lineHeight }}>
          Know your health ₹499
        </Text>
      ))}
    </Row>
  ))

/**
 * Steps share the width equally through flex, and the hidden overflow lets the palette's rounded
 * corners clip the outer ones.
 */
const styles = StyleSheet.create({
  palette: { flexDirection: 'row', borderRadius: 6, overflow: 'hidden' },
  step: { flex: 1, height: 28 },
})
