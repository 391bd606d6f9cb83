/*
 * Pins how `toggled` adds or removes an id while keeping tap order, and how `ticksAmong` drops ids
 * that left the list.
 */
import { ticksAmong, toggled } from '@/features/profile/family/ticks'

test('ticks keep their order, and a second tap takes one back', () => {
  const ticks = [3, 'b', 1].reduce<(string | number)[]>(toggled, [])
  expect(ticks).toEqual([3, 'b', 1])
  expect(toggled(ticks, 'b')).toEqual([3, 1])
})

test('a tick of somebody who is no longer listed counts for nothing', () =>
  expect(ticksAmong([{ id: 1 }, { id: 2 }], [7, 2])).toEqual([2]))
