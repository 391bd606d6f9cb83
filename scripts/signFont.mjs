import { Buffer } from 'node:buffer'
import loadSkia from 'canvaskit-wasm'
import svg2ttf from 'svg2ttf'

const EM = 2_400
/** The square on which a sign is drawn: its left edge, its upper edge and its side. */
const GRID = [0, 0, 24]

/**
 * The signs as a TrueType font. Letters are filled shapes, so each line turns into the outline of its stroke. A sign's
 * square stands on the font's base line and is as tall as the font's letters, so there is no room above or below.
 */
export async function signFont(name, { signs, layers }) {
  const skia = await loadSkia()
  const round = { join: skia.StrokeJoin.Round, cap: skia.StrokeCap.Round }

  function read(path) {
    const read = skia.Path.MakeFromSVGString(path)
    if (!read) throw new Error(`This is no path: ${path}`)
    return read
  }

  function outline({ grid: [left, top, side] = GRID, line, width = 1.75, fill }) {
    const whole = new skia.PathBuilder()
    const scale = EM / side
    // In a font, y points up.
    const draw = path => whole.addPath(path, [scale, 0, -left * scale, 0, -scale, EM + top * scale, 0, 0, 1])
    if (line) draw(read(line).makeStroked({ ...round, width, precision: 8 }))
    if (fill) draw(read(fill))
    return whole.detach().toSVGString()
  }

  const taken = new Set()
  const letters = (drawings, width) =>
    Object.entries(drawings).map(([sign, { character, ...drawing }]) => {
      if (taken.has(character)) throw new Error(`The character of "${sign}" is another sign's already.`)
      taken.add(character)
      return `<glyph unicode="${character}" horiz-adv-x="${width}" d="${outline(drawing)}"/>`
    })

  const font = svg2ttf(
    `<svg><font id="${name}">
      <font-face font-family="${name}" units-per-em="${EM}" ascent="${EM}" descent="0"/>
      <missing-glyph horiz-adv-x="0"/>
      ${letters(signs, EM).join('')}
      ${/* The character has no width, so the next one is drawn on top of it. */ ''}
      ${letters(layers, 0).join('')}
    </font></svg>`,
    { description: name, url: ' ', ts: 0 },
  )
  return Buffer.from(font.buffer)
}
