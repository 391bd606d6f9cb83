/*
 * An outline icon of a head above shoulders, drawn from one path.
 */
import { lineIcon } from '@/ui/pictures/LineIcon'

export const Person = lineIcon(
  'M12 11.5a4 4 0 1 0 0-8 4 4 0 0 0 0 8Zm-7.5 9c.6-3.8 3.6-5.75 7.5-5.75s6.9 1.95 7.5 5.75',
)
