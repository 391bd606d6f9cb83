/*
 * Checks that web pages and `about:srcdoc` may load, in capitals too, while script, file, intent
 * and data addresses may not.
 */
import { mayLoadInView } from '@/core/http/uri'

test.each([
  ['https://velzin.test/terms', true],
  ['HTTP://velzin.test', true],
  ['about:srcdoc', true],
  ['file:///data/user/0/tokens', false],
  ['javascript:alert(1)', false],
  ['intent://pay#Intent;end', false],
  ['data:text/html,hello', false],
])('the view loads %s: %s', (address, expected) => expect(mayLoadInView(address)).toBe(expected))
