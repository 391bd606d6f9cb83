/** Configuration documents that somebody has set; the app has built-in ones for the rest. */
export class RemoteDocuments {
  private readonly texts = new Map<string, string>()

  /** The text goes out as it stands, also when it is no JSON. */
  set(key: string, document: string | object) {
    this.texts.set(key, typeof document === 'string' ? document : JSON.stringify(document))
  }

  remove(key: string) {
    this.texts.delete(key)
  }

  all = () => Object.fromEntries(this.texts)
}
