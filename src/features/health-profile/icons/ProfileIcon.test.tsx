import { render } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { ProfileIcon } from '@/features/health-profile/icons/ProfileIcon'
import { Colors } from '@/ui/kit/colors'
import { Sign, type SignProps } from '@/ui/pictures/Sign'

/** The drawing on the screen, and its two colours. */
function shown(icon: ComponentProps<typeof ProfileIcon>) {
  const { name, color, under } = render(<ProfileIcon {...icon} />).UNSAFE_getByType(Sign).props as SignProps
  return { drawing: name, colors: `${color} ${under?.[name as keyof typeof under]}` }
}

const colorsOf = (type: 'active' | 'inactive' | 'default') => shown({ name: 'Kidney profile', type }).colors

test.each([
  ['a group by its name', { name: 'Blood counts' }, 'blood-counts', 'default'],
  ['a filter in capitals', { name: 'ALL RECORDS', type: 'active' }, 'all-records', 'active'],
  ['a filter, which never stands alone', { name: 'SELF TEST' }, 'hormone-profile', 'default'],
  ['the bookmarks alone', { name: 'Bookmarks' }, 'bookmarks', 'active'],
  ['a condition', { name: 'Type 2 Diabetes', type: 'inactive' }, 'hormone-profile', 'inactive'],
  ['a name that every object knows', { name: 'constructor' }, 'hormone-profile', 'default'],
  ['nothing', { type: 'active' }, 'hormone-profile', 'active'],
] as const)('the picture of %s', (_what, icon, drawing, kind) =>
  expect(shown(icon)).toEqual({ drawing, colors: colorsOf(kind) }),
)

test('each kind has colours of its own, and a tint replaces them', () => {
  expect(new Set([colorsOf('active'), colorsOf('inactive'), colorsOf('default')]).size).toBe(3)
  expect(shown({ name: 'Liver Profile', color: Colors.white }).colors).toMatch(/^#ffffff rgba\(255, 255, 255/)
})
