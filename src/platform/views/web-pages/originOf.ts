/** Scheme, host and port of a web address. */
export const originOf = (address: string) => /^https?:\/\/[^/?#]+/i.exec(address)?.[0]
