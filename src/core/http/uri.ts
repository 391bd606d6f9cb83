/** Writes a path or query in which each value is percent-encoded once: uri`/order/${id}/`. */
export const uri = (texts: TemplateStringsArray, ...values: (string | number)[]) =>
  String.raw({ raw: texts }, ...values.map(encodeURIComponent))
