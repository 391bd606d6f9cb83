/** A name that leads to no other folder and hides no file. */
export const safeFileName = (name: string): string =>
  name.replace(/[/\\\p{Cc}]/gu, '_').replace(/^\.+/, dots => '_'.repeat(dots.length))

/** The first of "Report.pdf", "Report (2).pdf", "Report (3).pdf" and so on that can be claimed. */
export async function claimName(
  name: string,
  claim: (name: string) => boolean | Promise<boolean>,
): Promise<string> {
  const [, stem = name, ending = ''] = /^(.+)(\.\w+)$/.exec(name) ?? []
  let candidate = name
  for (let number = 2; !(await claim(candidate)); number++) candidate = `${stem} (${number})${ending}`
  return candidate
}
