import { generateKeyPairSync, sign } from 'node:crypto'
import { isSignedForKey } from './updateSignature.web'

const newKeys = () => generateKeyPairSync('ec', { namedCurve: 'P-256' })
const ours = newKeys()
const publicKey = ours.publicKey.export({ type: 'spki', format: 'der' }).toString('base64')
const signed = (text: string, { privateKey } = ours) =>
  sign('sha256', Buffer.from(text), { key: privateKey, dsaEncoding: 'ieee-p1363' }).toString('base64')

test.each([
  ['our signature', publicKey, signed('id|4.2.0'), true],
  ['a signature of another text', publicKey, signed('id|4.3.0'), false],
  ['a signature with another key', publicKey, signed('id|4.2.0', newKeys()), false],
  ['no signature', publicKey, '', false],
  ['an app without a key', '', signed('id|4.2.0'), false],
])('%s', async (_name, key, signature, expected) => {
  expect(await isSignedForKey(key, 'id|4.2.0', signature)).toBe(expected)
})
