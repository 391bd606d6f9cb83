import { copyFileSync, existsSync, mkdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { fileURLToPath } from 'node:url'

const script = fileURLToPath(import.meta.url)
const root = path.dirname(path.dirname(script))
const forPhones = path.join(root, 'assets', 'fonts')
const forBrowser = path.join(root, 'public', 'fonts')
const stylesheet = path.join(forBrowser, 'fonts.css')
const drawings = path.join(root, 'src', 'ui', 'pictures', 'signFont.json')
const signScript = path.join(root, 'scripts', 'signFont.mjs')

// Android finds a font by the name of its file. So the files have the names that the app's styles use.
const FONTS = {
  'Manrope-Light': 'manrope/300Light/Manrope_300Light.ttf',
  'Manrope-Regular': 'manrope/400Regular/Manrope_400Regular.ttf',
  'Manrope-Medium': 'manrope/500Medium/Manrope_500Medium.ttf',
  'Manrope-SemiBold': 'manrope/600SemiBold/Manrope_600SemiBold.ttf',
  'Manrope-Bold': 'manrope/700Bold/Manrope_700Bold.ttf',
  'Manrope-ExtraBold': 'manrope/800ExtraBold/Manrope_800ExtraBold.ttf',
  'Montserrat-Regular': 'montserrat/400Regular/Montserrat_400Regular.ttf',
  'Montserrat-Medium': 'montserrat/500Medium/Montserrat_500Medium.ttf',
  'Montserrat-SemiBold': 'montserrat/600SemiBold/Montserrat_600SemiBold.ttf',
  'Montserrat-Bold': 'montserrat/700Bold/Montserrat_700Bold.ttf',
}

// The characters that the browser downloads: Latin letters, common punctuation, the rupee sign, arrows and comparisons.
const CHARACTERS = [
  [0x20, 0x7e],
  [0xa0, 0xff],
  [0x2010, 0x2027],
  [0x20b9, 0x20b9],
  [0x2122, 0x2122],
  [0x2190, 0x2193],
  [0x2212, 0x2212],
  [0x2264, 0x2265],
]
  .flatMap(([first, last]) => Array.from({ length: last - first + 1 }, (_, step) => first + step))
  .map(code => String.fromCodePoint(code))
  .join('')

// The font is drawn as it is, even if a style asks for bold. Otherwise the browser would make a bold font still
// thicker.
const face = (name, more = 'font-display: swap;') => `@font-face {
  font-family: '${name}';
  src: url('${name}.woff2') format('woff2');
  font-weight: 1 1000;
  ${more}
}
`
// No other font has the signs, so the browser must wait for this one. The signs fill their line, without room between
// the lines.
const signFace = face('Signs', 'font-display: block; line-gap-override: 0%;')

async function makeFonts() {
  const [{ default: subsetFont }, { signFont }] = await Promise.all([
    import('subset-font'),
    import('./signFont.mjs'),
  ])
  for (const folder of [forPhones, forBrowser]) mkdirSync(folder, { recursive: true })
  await Promise.all(
    Object.entries(FONTS).map(async ([name, file]) => {
      const source = path.join(root, 'node_modules', '@expo-google-fonts', file)
      copyFileSync(source, path.join(forPhones, `${name}.ttf`))
      const subset = await subsetFont(readFileSync(source), CHARACTERS, { targetFormat: 'woff2' })
      writeFileSync(path.join(forBrowser, `${name}.woff2`), subset)
    }),
  )
  const signs = await signFont('Signs', JSON.parse(readFileSync(drawings, 'utf8')))
  writeFileSync(path.join(forPhones, 'Signs.ttf'), signs)
  const smaller = await subsetFont(signs, '', { keepAllGlyphs: true, targetFormat: 'woff2' })
  writeFileSync(path.join(forBrowser, 'Signs.woff2'), smaller)
  // Written last, since this file tells the next run that all others are there.
  writeFileSync(stylesheet, [...Object.keys(FONTS).map(name => face(name)), signFace].join(''))
}

const isDone =
  existsSync(stylesheet) &&
  [script, signScript, drawings].every(source => statSync(stylesheet).mtimeMs > statSync(source).mtimeMs)
if (!isDone) await makeFonts()
