/** Writes a path or query in which each value is percent-encoded once: uri`/order/${id}/`. */
export const uri = (texts: TemplateStringsArray, ...values: (string | number)[]) =>
  String.raw({ raw: texts }, ...values.map(encodeURIComponent))

/** Anybody can make a link, so an address may run a script or read a file. Such an address isn't a web page. */
export const isWebPage = (address: unknown) => typeof address === 'string' && /^https?:\/\//i.test(address)

/** A frame inside a page may be empty at first. */
export const mayLoadInView = (address: string) =>
  isWebPage(address) || /^about:(blank|srcdoc)$/i.test(address)

/** A download that only the browser can carry out. */
export const isDownload = (address: string) => address.startsWith('blob')

/** Makes a value safe for a path. Dots can't be encoded, and "." or ".." would lead to another path. */
export const pathSegment = (value?: string | number) =>
  value === undefined || value === '.' || value === '..' ? '' : value
