/*
 * Draws one static picture in a space of 302 by 270 units. It takes its whole size from the
 * parent, so the parent has to have a width and a height. Shapes are painted in the order they are
 * written: the backdrop and the shadow come first, then the road, tree, house and letterbox, and
 * the pin and clouds last. The group gives its shapes a common line width and round ends, which
 * single paths override.
 */
import { Circle, Ellipse, G, Path, Rect, Svg } from 'react-native-svg'

/**
 * The outline colour of the solid things. The pin has a paler, dashed line instead, which sets it
 * apart as missing.
 */
const INK = '#244c44'

/** A house by the road, and above it the place of a pin that isn't set yet. */
export const NoAddressPicture = () => (
  <Svg width="100%" height="100%" viewBox="0 0 302 270" fill="none" role="presentation">
    <Path d="M28 158C18 92 70 34 148 30s134 40 128 104-50 100-130 100S38 216 28 158Z" fill="#fff4e6" />
    <Ellipse cx={151} cy={236} rx={112} ry={9} fill="#ffeace" />
    <G strokeWidth={2.5} strokeLinecap="round" strokeLinejoin="round">
      <Path d="M52 234h198" stroke={INK} />

      <Path d="M228 234v-42" stroke={INK} />
      <Circle cx={228} cy={178} r={22} fill="#01b37a" stroke={INK} />
      <Path d="M217 176a12 12 0 0 1 9-10" stroke="#99e1ca" strokeWidth={3} />

      <Path d="M98 164h102v70H98Z" fill="#ffffff" stroke={INK} />
      <Path d="m86 168 63-50 63 50Z" fill="#ffac3b" stroke={INK} />
      <Path d="m112 158 14-11" stroke="#ffd59d" strokeWidth={4} />
      <Path d="M164 234v-38a4 4 0 0 1 4-4h14a4 4 0 0 1 4 4v38" fill="#ccf0e4" stroke={INK} />
      <Rect x={112} y={186} width={32} height={24} rx={3} fill="#e5f7f1" stroke={INK} />
      <Path d="M128 186v24m-16-12h32" stroke={INK} strokeWidth={2} />

      <Path d="M68 234v-26" stroke={INK} />
      <Path d="M56 208v-10a9 9 0 0 1 9-9h10a9 9 0 0 1 9 9v10Z" fill="#077f60" stroke={INK} />
      <Path d="M84 198h6v-8" stroke="#ff970a" />

      <Path
        d="M149 104s-26-22-26-46a26 26 0 0 1 52 0c0 24-26 46-26 46Z"
        fill="#ffffff"
        stroke="#9cccbf"
        strokeDasharray="6 6.5"
      />
      <Path d="M149 50v16m-8-8h16" stroke="#ff970a" strokeWidth={3} />

      <Path d="M216 86a10 10 0 0 1 19-3 8 8 0 0 1 4 15h-22a6 6 0 0 1-1-12Z" fill="#ffffff" stroke={INK} />
      <Path d="M66 108a8 8 0 0 1 15-3 6 6 0 0 1 4 12H67a5 5 0 0 1-1-9Z" fill="#ffffff" stroke={INK} />
      <Path d="M196 44v9m-4.5-4.5h9" stroke="#01b37a" />
    </G>
    <Circle cx={92} cy={66} r={4} fill="#ffc16c" />
    <Circle cx={254} cy={132} r={3.5} fill="#ffc16c" />
  </Svg>
)
