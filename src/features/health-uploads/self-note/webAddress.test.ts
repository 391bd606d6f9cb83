/*
 * Runs `readWebAddress` over typed texts: a missing scheme becomes https, a typed http stays as it
 * is, and other schemes, inner spaces, dotless names and empty text give undefined.
 */
import { readWebAddress } from '@/features/health-uploads/self-note/webAddress'

test.each([
  [' example.com ', 'https://example.com'],
  ['HTTP://example.com:80/a?b#c', 'HTTP://example.com:80/a?b#c'],
  ['diet.example.com/plan?day=1', 'https://diet.example.com/plan?day=1'],
  ['javascript:alert(document.cookie)', undefined],
  ['mailto:doctor@example.com', undefined],
  ['file:///etc/hosts.txt', undefined],
  ['two words.com', undefined],
  ['example', undefined],
  ['', undefined],
])('"%s" leads to %s', (typed, address) => expect(readWebAddress(typed)).toBe(address))
