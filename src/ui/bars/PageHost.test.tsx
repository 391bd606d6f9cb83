import { render, screen } from '@testing-library/react-native'
import { settings } from '@/core/settings'
import { PageHost } from '@/ui/bars/PageHost'

const COMPANY = `${settings.WEB}/terms`
const HOST = new URL(settings.WEB).host
const FOREIGN = 'https://login.evil.in/otp'

test.each<[string, { url: string; inView?: string[] }, string | null]>([
  ['the company’s', { url: COMPANY }, null],
  ['a stranger’s', { url: FOREIGN }, 'login.evil.in'],
  ['one that begins like the company’s', { url: `${settings.WEB}.evil.in/terms` }, `${HOST}.evil.in`],
  ['one that signs in with the company’s name', { url: `https://${HOST}:443@evil.in:8443` }, 'evil.in:8443'],
  ['one with the company’s address behind it', { url: `https://evil.in?${COMPANY}@${HOST}` }, 'evil.in'],
  ['the company’s host at another port', { url: `https://${HOST}:81/` }, `${HOST}:81`],
  ['a stranger’s that asks for the company’s', { url: COMPANY, inView: [FOREIGN] }, 'login.evil.in'],
  ['a stranger’s that may have come', { url: COMPANY, inView: [COMPANY, FOREIGN, COMPANY] }, 'login.evil.in'],
  ['the company’s, where a stranger’s file was fetched', { url: FOREIGN, inView: [COMPANY] }, null],
])('the bar names the host of every page but the company’s: %s', (_whose, page, host) => {
  render(<PageHost page={page} align="right" />)
  expect(screen.root.props.children ?? null).toBe(host)
})
