/** A document as the configuration service may deliver it: any field can be missing, at any depth. */
export type Delivered<Document> = Document extends readonly (infer Item)[]
  ? Delivered<Item>[]
  : Document extends object
    ? { [Field in keyof Document]?: Delivered<Document[Field]> }
    : Document
