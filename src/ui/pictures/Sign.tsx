import { StyleSheet, Text } from 'react-native'
import { letter } from '@/ui/pictures/letter'
import { layers, signs } from '@/ui/pictures/signFont.json'
import { DRAWING_GROWTH } from '@/ui/scale'

export type IconProps = { size?: number; color?: string }

/**
 * Rounding may make a letter a little larger than its box. An iPhone then leaves it out, and Android breaks its line.
 */
const WITHIN_BOX = 0.999

/** The layers under a sign with several colours, the lowest first, and the colour of each. */
type Under = Partial<Record<keyof typeof layers, string>>

export type SignProps = IconProps & {
  name: keyof typeof signs
  under?: Under
  /** The sign stands in a box of a fixed size, and doesn't grow with the text. */
  isFixed?: boolean
}

/** A letter of the app's own font. A phone draws it as a single view, even if it has several colours. */
export function Sign({ name, size = 24, color = '#3c3c3c', under, isFixed }: SignProps) {
  const side = isFixed ? size : size * DRAWING_GROWTH
  const below =
    under &&
    Object.entries(under).map(([layer, layerColor]) => (
      <Text key={layer} style={{ color: layerColor }} {...letter(layers[layer as keyof Under].character)} />
    ))
  return (
    <Text
      aria-hidden
      allowFontScaling={false}
      style={[styles.sign, { width: side, height: side, fontSize: side * WITHIN_BOX, color }]}
      {...letter(signs[name].character, below)}
    />
  )
}

/** Makes a component for a sign that many places show. */
export function sign(name: SignProps['name']) {
  const Icon = (props: IconProps) => <Sign {...props} name={name} />
  return Icon
}

const styles = StyleSheet.create({
  sign: {
    // In a browser, a long text beside the sign would otherwise shrink it.
    flexShrink: 0,
    fontFamily: 'Signs',
    // Otherwise Android begins at the font's highest point, and not at the sign's square.
    includeFontPadding: false,
  },
})
