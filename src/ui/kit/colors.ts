import { palettes } from '@/ui/kit/palettes'

type StepOf<Token> = Token extends `${string}-${infer Rest}` ? StepOf<Rest> : Token & string

/** "Deep-Green-40" becomes deepGreen40. */
const steps = <Name extends string, Palette extends object>(name: Name, palette: Palette) =>
  Object.fromEntries(
    Object.entries(palette).map(([token, color]) => [name + token.split('-').at(-1), color]),
  ) as { [Token in keyof Palette as `${Name}${StepOf<Token>}`]: Palette[Token] }

/**
 * Every colour by a short name. If only one feature shows a colour, it belongs into the `colors.ts` of that feature.
 * People's colours stand in `ui/pictures/personColors.ts`.
 */
export const Colors = {
  white: palettes.White['White-100'],
  black: palettes.Black['Black-100'],
  ...steps('orange', palettes.Orange),
  ...steps('green', palettes.Green),
  ...steps('grey', palettes.Grey),
  ...steps('deepGreen', palettes['Deep-Green']),
  ...steps('red', palettes.Red),
  ...steps('gold', palettes.Gold),
  ...steps('astonGreen', palettes['Aston-Green']),

  // Greys between the palette's steps, from light to dark. New texts beside others take `grey80`.
  snow: '#fafafa',
  mist: '#f4f4f4',
  fog: '#f0f0f0',
  cloud: '#eeeeee',
  chalk: '#e5e5e5',
  pebble: '#e1e1e1',
  ash: '#e0e0e0',
  silver: '#cfcfcf',
  steel: '#bfc0c0',
  nickel: '#aaaaaa',
  smoke: '#818181',
  stone: '#757575',
  flint: '#6c6c6c',
  granite: '#686868',
  slate: '#616161',
  charcoal: '#323232',
  soot: '#0f0f0f',

  // Oranges.
  cream: '#fff0dd',
  apricot: '#ffb958',
  marigold: '#ffac3c',
  amber: '#f0ad4e',
  ochre: '#ed9b2d',
  tangerine: '#fe970a',

  // Greens.
  mintCream: '#f0fdf7',
  mint: '#aef6df',
  celadon: '#b7e2b5',
  sage: '#afd6cd',
  fern: '#64b161',

  // Reds.
  scarlet: '#e60709',
  crimson: '#cc0404',
} as const

/** Makes one of `Colors` transparent: 0 is invisible, 1 is solid. */
export function withOpacity(color: string, opacity: number): string {
  const [red, green, blue] = [1, 3, 5].map(at => parseInt(color.slice(at, at + 2), 16))
  return `rgba(${red}, ${green}, ${blue}, ${opacity})`
}
