/*
 * Turns a string into SVG path data by reading glyph outlines straight from TrueType files.
 * `letter` opens a font once per weight and keeps it, then walks the text: a character code
 * becomes a glyph, the glyph's contours become path commands, and its advance moves the next glyph
 * to the right. Everything is read synchronously at byte offsets into one buffer, so the order of
 * reads inside a glyph matters. Font units grow upwards from the baseline, while the path grows
 * downwards from y 0, which is that baseline.
 */
import { readFileSync } from 'node:fs'
import path from 'node:path'

/** Text as an outline: a picture that a page loads can't use the page's fonts. */
export type Lettering = { path: string; width: number }

type Point = { x: number; y: number; isOnCurve: boolean }
type Place = { x: number; scale: number }

const COMPOUND = {
  wordArguments: 1,
  hasScale: 8,
  hasMore: 32,
  hasTwoScales: 64,
  hasMatrix: 128,
}

/** Reads the outlines of a TrueType font. */
function openFont(file: string) {
  const font = readFileSync(file)
  const tables = new Map<string, number>()
  for (let table = 0; table < font.readUInt16BE(4); table++)
    tables.set(font.toString('latin1', 12 + table * 16, 16 + table * 16), font.readUInt32BE(20 + table * 16))
  const at = (name: string) => {
    const start = tables.get(name)
    if (start === undefined) throw new Error(`${file} has no table "${name}".`)
    return start
  }
  const unitsPerEm = font.readUInt16BE(at('head') + 18)
  const hasLongOffsets = font.readInt16BE(at('head') + 50) === 1
  const wideGlyphs = font.readUInt16BE(at('hhea') + 34)
  const characters = readCharacterMap(font, at('cmap'))

  // Short entries hold half the offset, so a stored 600 means byte 1200 of the `glyf` table.
  const glyphOffset = (glyph: number) =>
    at('glyf') +
    (hasLongOffsets
      ? font.readUInt32BE(at('loca') + glyph * 4)
      : font.readUInt16BE(at('loca') + glyph * 2) * 2)

  function contoursOf(glyph: number): Point[][] {
    const start = glyphOffset(glyph)
    // Equal offsets mark a glyph without an outline, such as a space. Reading on would take the
    // next glyph's header for its own.
    if (glyphOffset(glyph + 1) === start) return []
    const contours = font.readInt16BE(start)
    return contours < 0 ? readCompound(start + 10) : readSimple(start + 10, contours)
  }

  function readSimple(start: number, contours: number): Point[][] {
    const ends = Array.from({ length: contours }, (_, contour) => font.readUInt16BE(start + contour * 2))
    const length = (ends.at(-1) ?? -1) + 1
    let position = start + contours * 2 + 2 + font.readUInt16BE(start + contours * 2)
    const flags: number[] = []
    while (flags.length < length) {
      const flag = font.readUInt8(position++)
      const repeats = flag & 8 ? font.readUInt8(position++) : 0
      for (let time = 0; time <= repeats; time++) flags.push(flag)
    }
    // A short step is one unsigned byte, with its sign in `sameFlag`. Without `shortFlag` the same
    // bit means that the value repeats, and nothing is read. Steps add up: 5 and then -3 give 5
    // and 2.
    const readAxis = (shortFlag: number, sameFlag: number) => {
      let value = 0
      return flags.map(flag => {
        if (flag & shortFlag) value += font.readUInt8(position++) * (flag & sameFlag ? 1 : -1)
        else if (!(flag & sameFlag)) {
          value += font.readInt16BE(position)
          position += 2
        }
        return value
      })
    }
    // All x steps are stored before the first y step and both calls move `position`, so these two
    // lines can't change places.
    const xs = readAxis(2, 16)
    const ys = readAxis(4, 32)
    const points = flags.map((flag, point) => ({
      x: xs[point] ?? 0,
      y: ys[point] ?? 0,
      isOnCurve: (flag & 1) === 1,
    }))
    // Ends of 3 and 7 give points 0 to 3 and points 4 to 7.
    return ends.map((end, contour) => points.slice((ends[contour - 1] ?? -1) + 1, end + 1))
  }

  /** Letters with accents are put together from other glyphs. */
  function readCompound(start: number): Point[][] {
    const contours: Point[][] = []
    let position = start
    let flags: number
    do {
      flags = font.readUInt16BE(position)
      const glyph = font.readUInt16BE(position + 2)
      const areWords = flags & COMPOUND.wordArguments
      const x = areWords ? font.readInt16BE(position + 4) : font.readInt8(position + 4)
      const y = areWords ? font.readInt16BE(position + 6) : font.readInt8(position + 5)
      position += areWords ? 8 : 6
      // Scale values are stepped over, so that `position` lands on the flags of the next part.
      if (flags & COMPOUND.hasScale) position += 2
      if (flags & COMPOUND.hasTwoScales) position += 4
      if (flags & COMPOUND.hasMatrix) position += 8
      const moved = contoursOf(glyph).map(points =>
        points.map(point => ({ ...point, x: point.x + x, y: point.y + y })),
      )
      contours.push(...moved)
    } while (flags & COMPOUND.hasMore)
    return contours
  }

  // Glyphs past the last full entry share its advance: with 100 entries, glyph 250 uses entry 99.
  const advanceOf = (glyph: number) => font.readUInt16BE(at('hmtx') + Math.min(glyph, wideGlyphs - 1) * 4)

  return function letter(text: string, size: number): Lettering {
    const scale = size / unitsPerEm
    let x = 0
    let outline = ''
    for (const character of text) {
      const glyph = characters(character.codePointAt(0) ?? 0)
      for (const contour of contoursOf(glyph)) outline += drawContour(contour, { x, scale })
      x += advanceOf(glyph) * scale
    }
    return { path: outline, width: x }
  }
}

/** Character codes to glyphs, from the font's table for the characters of everyday writing. */
function readCharacterMap(font: Buffer, start: number): (code: number) => number {
  const maps = Array.from(
    { length: font.readUInt16BE(start + 2) },
    (_, map) => start + font.readUInt32BE(start + 8 + map * 8),
  )
  const map = maps.find(each => font.readUInt16BE(each) === 4)
  if (map === undefined) throw new Error('The font has no table of characters that can be read.')
  const segments = font.readUInt16BE(map + 6) / 2
  // Four columns of 16-bit values follow one another, with one value per segment in each. Two
  // bytes of padding after the first column push the later ones on.
  const value = (column: number, segment: number) =>
    map + 14 + (column * segments + segment) * 2 + (column > 0 ? 2 : 0)
  return code => {
    for (let segment = 0; segment < segments; segment++) {
      // Segments are sorted by their last code, so the first one that doesn't end before `code` is
      // the only candidate.
      if (font.readUInt16BE(value(0, segment)) < code) continue
      const first = font.readUInt16BE(value(1, segment))
      if (first > code) return 0
      const delta = font.readUInt16BE(value(2, segment))
      const offsetAt = value(3, segment)
      const offset = font.readUInt16BE(offsetAt)
      const glyph = offset === 0 ? code : font.readUInt16BE(offsetAt + offset + (code - first) * 2)
      // The sum wraps at 65536, so a delta can also lower a code: 65 + 65500 = 65565, which
      // becomes 29.
      return glyph === 0 ? 0 : (glyph + delta) & 0xffff
    }
    return 0
  }
}

/**
 * Two points off the curve may follow each other. The font then leaves out the point between them, which lies on the
 * curve.
 */
function drawContour(points: Point[], { x, scale }: Place): string {
  const all = points.flatMap((point, position) => {
    const next = points[(position + 1) % points.length] ?? point
    const isSilent = !point.isOnCurve && !next.isOnCurve
    return isSilent
      ? [point, { x: (point.x + next.x) / 2, y: (point.y + next.y) / 2, isOnCurve: true }]
      : [point]
  })
  const start = all.findIndex(({ isOnCurve }) => isOnCurve)
  // Starts on the curve and repeats that point at the end, so that a closing point off the curve
  // still gets its end point. On 0 0, off 10 20 and on 20 0, at scale 1, give `M0 0Q10 -20 20 0L0
  // 0Z`.
  const ordered = [...all.slice(start), ...all.slice(0, start + 1)]
  const write = (point: Point) => `${round(x + point.x * scale)} ${round(-point.y * scale)}`
  return `${ordered
    .map((point, position) => {
      if (position === 0) return `M${write(point)}`
      if (!point.isOnCurve) return `Q${write(point)}`
      return ordered[position - 1]?.isOnCurve ? `L${write(point)}` : ` ${write(point)}`
    })
    .join('')}Z`
}

const round = (value: number) => Number(value.toFixed(1))

const fontPackage = path.join(__dirname, '..', '..', 'node_modules', '@expo-google-fonts', 'manrope')
/** Read from the fonts' package, since the app's copies in assets/fonts exist only after a build. */
export const FONT_FILES = {
  bold: path.join(fontPackage, '800ExtraBold', 'Manrope_800ExtraBold.ttf'),
  plain: path.join(fontPackage, '600SemiBold', 'Manrope_600SemiBold.ttf'),
  medium: path.join(fontPackage, '500Medium', 'Manrope_500Medium.ttf'),
}
export type Weight = keyof typeof FONT_FILES

/**
 * Filled at the first use of a weight. A font that fails to open leaves no entry, so the next call
 * tries again.
 */
const opened = new Map<Weight, ReturnType<typeof openFont>>()

export function letter(text: string, size: number, weight: Weight): Lettering {
  const font = opened.get(weight) ?? openFont(FONT_FILES[weight])
  opened.set(weight, font)
  return font(text, size)
}
