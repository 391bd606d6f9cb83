const fromBase64 = (text: string) => Uint8Array.from(atob(text), character => character.charCodeAt(0))

/** Whether the text was signed with the private half of the key. false if anything can't be read. */
export async function isSignedForKey(publicKey: string, text: string, signature: string): Promise<boolean> {
  try {
    const algorithm = { name: 'ECDSA', namedCurve: 'P-256', hash: 'SHA-256' }
    const key = await crypto.subtle.importKey('spki', fromBase64(publicKey), algorithm, false, ['verify'])
    return await crypto.subtle.verify(algorithm, key, fromBase64(signature), new TextEncoder().encode(text))
  } catch {
    return false
  }
}
