/*
 * Draws a static picture whose height follows from the given width. The outer view carries the
 * label and counts as one element for screen readers, so the shapes inside need no words. Later
 * shapes cover earlier ones, which is why the tray's front comes after the invoice and hides its
 * lower edge. The factor 0.8 is the view box's 160 / 200, so a width of 250 gives a height of 200.
 */
import { View } from 'react-native'
import { Circle, Ellipse, G, Path, Svg } from 'react-native-svg'

/**
 * Outlines the tray, while the dashed invoice has a paler colour.
 */
const INK = '#244c44'

/** An empty tray, and above it the place of an invoice that hasn't come yet. Only screen readers need words for it. */
export const NoInvoicesPicture = ({ width }: { width: number }) => (
  <View accessible role="img" aria-label="No invoices yet">
    <Svg width={width} height={width * 0.8} viewBox="0 0 200 160" fill="none">
      <Path d="M20 84C18 44 56 16 102 14s82 30 80 70-38 60-84 60-76-20-78-60Z" fill="#fff4e6" />
      <Ellipse cx={100} cy={146} rx={72} ry={5} fill="#ffeace" />
      <G strokeWidth={2.25} strokeLinecap="round" strokeLinejoin="round">
        <Path d="m50 84-13 22h126l-13-22Z" fill="#e5f7f1" stroke={INK} />
        <Path
          d="M78 22h44a5 5 0 0 1 5 5v66l-6.75-5-6.75 5-6.75-5-6.75 5-6.75-5-6.75 5-6.75-5-6.75 5V27a5 5 0 0 1 5-5Z"
          fill="#ffffff"
          stroke="#9cccbf"
          strokeDasharray="5 5.5"
        />
        <Path d="M91 38h18M91 46h18M91 38h4.5a8 8 0 0 1 0 16H91l12 13" stroke="#ff970a" strokeWidth={3} />
        <Path
          d="M37 106h30a4 4 0 0 1 3.6 2.2l2.8 5.6A4 4 0 0 0 77 116h46a4 4 0 0 0 3.6-2.2l2.8-5.6A4 4 0 0 1 133 106h30v30a8 8 0 0 1-8 8H45a8 8 0 0 1-8-8Z"
          fill="#ffc16c"
          stroke={INK}
        />
        <Path d="M46 132v-12" stroke="#ffeace" strokeWidth={3.5} />
        <Path d="M158 42v9m-4.5-4.5h9" stroke="#01b37a" />
      </G>
      <Circle cx={44} cy={52} r={4} fill="#ffc16c" />
      <Circle cx={150} cy={68} r={3} fill="#99e1ca" />
    </Svg>
  </View>
)
