/** @jest-environment node */
import { settingsFor } from './hosts'

test('every address moves to its own port, also when that begins like the fixed one of the other', () => {
  // Were both origins replaced in turn, an address that had already moved could match the other
  // one and move again.
  const settings = settingsFor({ services: 'http://127.0.0.1:41011', pages: 'http://127.0.0.1:41002' })
  expect(settings.AUTH_HOST).toBe('http://127.0.0.1:41011/auth')
  expect(settings.EMBED_HOST).toBe('http://127.0.0.1:41002/embed')
})
