/** One part of a form, in the order it was sent. A file keeps its content, a field its text. */
export type FormPart =
  { name: string; text: string } | { name: string; fileName: string; type: string; content: Buffer }

export function readMultipart(contentType: string, body: Buffer): FormPart[] | undefined {
  const boundary = /boundary="?([^";]+)"?/i.exec(contentType)?.[1]
  if (!boundary) return undefined
  const delimiter = Buffer.from(`--${boundary}`)
  const parts: FormPart[] = []
  let start = body.indexOf(delimiter)
  while (start >= 0) {
    start += delimiter.length
    const end = body.indexOf(delimiter, start)
    if (end < 0) break
    // Each part stands between the line break after one delimiter and the one before the next.
    const part = readPart(body.subarray(start + 2, end - 2))
    if (!part) return undefined
    parts.push(part)
    start = end
  }
  return parts
}

function readPart(part: Buffer): FormPart | undefined {
  const headEnd = part.indexOf('\r\n\r\n')
  const head = part.subarray(0, headEnd).toString()
  const name = /[; ]name="([^"]*)"/i.exec(head)?.[1]
  if (headEnd < 0 || name === undefined) return undefined
  const content = part.subarray(headEnd + 4)
  const fileName = /filename="([^"]*)"/i.exec(head)?.[1]
  if (fileName === undefined) return { name: unescape(name), text: content.toString() }
  const type = /content-type:\s*(\S+)/i.exec(head)?.[1] ?? 'application/octet-stream'
  return { name: unescape(name), fileName: unescape(fileName), type, content }
}

/** Browsers write quotes and line breaks of a name as %22, %0D and %0A, and nothing else. */
const unescape = (text: string) =>
  text.replace(/%(22|0D|0A)/gi, (_, code: string) => String.fromCharCode(parseInt(code, 16)))
