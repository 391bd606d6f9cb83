/** Every phone's file system takes a name of this length, with room for a number. */
const MOST_BYTES = 240

const bytesOf = (text: string) => new TextEncoder().encode(text).length

function partsOf(name: string) {
  const [, stem = name, ending = ''] = /^(.+)(\.\w{1,8})$/.exec(name) ?? []
  return { stem, ending }
}

function shortened(name: string) {
  const { stem, ending } = partsOf(name)
  const signs = [...stem].slice(0, MOST_BYTES)
  while (bytesOf(signs.join('') + ending) > MOST_BYTES) signs.pop()
  return signs.join('') + ending
}

/** A name that leads to no other folder and hides no file. */
export const safeFileName = (name: string): string =>
  shortened(name.replace(/[/\\\p{Cc}]/gu, '_').replace(/^\.+/, dots => '_'.repeat(dots.length))) || 'File'

/** The first of "Report.pdf", "Report (2).pdf", "Report (3).pdf" and so on that can be claimed. */
export async function claimName(
  name: string,
  claim: (name: string) => boolean | Promise<boolean>,
): Promise<string> {
  const { stem, ending } = partsOf(name)
  let candidate = name
  for (let number = 2; !(await claim(candidate)); number++) candidate = `${stem} (${number})${ending}`
  return candidate
}
