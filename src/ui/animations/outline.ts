import { path, still } from '@/ui/animations/lottie'

type Point = [x: number, y: number]

/** A part of an outline, in the notation of SVG. It may use M, L, H, V, C and Z, and their small letters. */
export function outline(notation: string) {
  const points: Point[] = []
  const inward: Point[] = []
  const outward: Point[] = []
  let at: Point = [0, 0]
  let isClosed = false

  function goTo(point: Point, leaving: Point = at, arriving: Point = point) {
    if (points.length > 0) outward[points.length - 1] = [leaving[0] - at[0], leaving[1] - at[1]]
    points.push(point)
    inward.push([arriving[0] - point[0], arriving[1] - point[1]])
    outward.push([0, 0])
    at = point
  }

  for (const [, letter = '', text = ''] of notation.matchAll(/([a-z])([^a-z]*)/gi)) {
    const command = letter.toUpperCase()
    const isRelative = letter !== command
    const numbers = (text.match(/-?(?:\d*\.)?\d+/g) ?? []).map(Number)
    const take = (): Point => {
      const [x, y] = isRelative ? at : [0, 0]
      return [x + numbers.shift()!, y + numbers.shift()!]
    }
    if (command === 'Z') isClosed = true
    while (numbers.length > 0) {
      if (command === 'H') goTo([numbers.shift()! + (isRelative ? at[0] : 0), at[1]])
      else if (command === 'V') goTo([at[0], numbers.shift()! + (isRelative ? at[1] : 0)])
      else if (command === 'C') {
        const [leaving, arriving, point] = [take(), take(), take()]
        goTo(point, leaving, arriving)
      } else goTo(take())
    }
  }
  return path(still({ c: isClosed, v: points, i: inward, o: outward }))
}
