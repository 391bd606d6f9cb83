/**
 * Gives the palette and the smallest drawing helpers, each of which returns a piece of SVG markup
 * as a string. Pieces are combined by joining or nesting them in `at`, `tilted` and `faint`, and
 * `svg` wraps the result. Arguments go into the markup as they stand, so they must already be
 * valid attribute values.
 */
export const NIGHT = '#19302c'
export const INK = '#244c44'
export const PINE = '#398070'
export const TEAL = '#489988'
export const GREEN = '#01b37a'
export const LEAF = '#33c295'
export const SPRING = '#99e1ca'
export const MINT = '#ccf0e4'
export const PALE = '#e5f7f1'
export const WOOD = '#b26a07'
export const CORAL = '#ff733e'
export const ORANGE = '#ff970a'
export const GOLD = '#ffac3b'
export const HONEY = '#ffc16c'
export const AMBER = '#ffd59d'
export const PEACH = '#ffeace'
export const WARM = '#fff4e6'
export const WHITE = '#ffffff'

// Phones draw only plain shapes, linear gradients, clip paths and opacity.

export const path = (d: string, fill = 'none', more = '') => `<path d="${d}" fill="${fill}" ${more}/>`

export const circle = (x: number, y: number, r: number, fill: string, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" ${more}/>`

export const box = (x: number, y: number, width: number, height: number, r: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${r}" fill="${fill}"/>`

/**
 * Has no fill, so an open curve doesn't get filled between its ends.
 */
export const line = (d: string, colour: string, width = 4) =>
  path(d, 'none', `stroke="${colour}" stroke-width="${width}"`)

/**
 * Each dash is only 0.1 long, and the round caps inherited from `svg` turn it into a dot as wide
 * as the line. The gap grows with the width: 2.5 gives 6.5.
 */
export const dotted = (d: string, colour: string, width = 2.5) =>
  path(d, 'none', `stroke="${colour}" stroke-width="${width}" stroke-dasharray="0.1 ${width * 2.6}"`)

/** Puts the origin of some drawings at a place. */
export const at = (x: number, y: number, scale: number, ...drawings: string[]) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${drawings.join('')}</g>`

/**
 * Turns around the current origin, so put it inside `at` to turn a thing in its place.
 */
export const tilted = (degrees: number, ...drawings: string[]) =>
  `<g transform="rotate(${degrees})">${drawings.join('')}</g>`

export const faint = (opacity: number, ...drawings: string[]) =>
  `<g opacity="${opacity}">${drawings.join('')}</g>`

/**
 * The round caps set here are inherited by all drawings. Strokes of almost no length, such as
 * `h.01`, rely on them to show as dots.
 */
export const svg = (width: number, height: number, ...drawings: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" ` +
  `stroke-linecap="round" stroke-linejoin="round">${drawings.join('')}</svg>`
