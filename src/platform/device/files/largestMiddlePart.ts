export type Size = { width: number; height: number }

/** The largest part of a picture that lies in its middle and has the asked proportions. */
export function largestMiddlePart(picture: Size, asked: Size) {
  const scale = Math.min(picture.width / asked.width, picture.height / asked.height)
  const [width, height] = [asked.width * scale, asked.height * scale]
  return { x: (picture.width - width) / 2, y: (picture.height - height) / 2, width, height }
}
