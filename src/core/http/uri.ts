/** Writes a path or query in which each value is percent-encoded once: uri`/order/${id}/`. */
export const uri = (texts: TemplateStringsArray, ...values: (string | number)[]) =>
  String.raw({ raw: texts }, ...values.map(encodeURIComponent))

/** Addresses come from links that anybody can make: one that runs a script or reads a file is no web page. */
export const isWebPage = (address: unknown) => typeof address === 'string' && /^https?:\/\//i.test(address)

/** Frames inside a page may start out empty. */
export const mayLoadInView = (address: string) =>
  isWebPage(address) || /^about:(blank|srcdoc)$/i.test(address)

/** A download that only the browser can carry out. */
export const isDownload = (address: string) => address.startsWith('blob')

/** For a value in a path. Dots can't be encoded, and "." or ".." would lead to another path. */
export const pathSegment = (value?: string | number) =>
  value === undefined || value === '.' || value === '..' ? '' : value
