/** @jest-environment jsdom */
import { onPushedEvent } from './pushedEvents.web'

test('a late listener gets earlier messages, but not the end of an earlier payment', async () => {
  const source = new EventTarget()
  Object.assign(window, { EventSource: jest.fn(() => source) })
  const heard: unknown[] = []
  const listen = (name: 'push' | 'payment') =>
    onPushedEvent('/events/', name, data => heard.push([name, data]))
  const push = (name: string, data: string) =>
    source.dispatchEvent(new MessageEvent(name, { data: JSON.stringify(data) }))

  listen('payment')()
  push('push', 'a report')
  push('payment', 'the last one')
  listen('push')
  listen('payment')
  await Promise.resolve()
  expect(heard).toEqual([['push', 'a report']])
  push('payment', 'this one')
  expect(heard.at(-1)).toEqual(['payment', 'this one'])
})
