import { lineIcon } from '@/ui/pictures/LineIcon'

export const House = lineIcon('M4.5 10.6 12 4l7.5 6.6V19a1 1 0 0 1-1 1h-4v-5.5h-5V20h-4a1 1 0 0 1-1-1Z')
export const Crosshair = lineIcon(
  'M12 5.25a6.75 6.75 0 1 0 0 13.5 6.75 6.75 0 0 0 0-13.5Zm0 4.5a2.25 2.25 0 1 0 0 4.5 2.25 2.25 0 0 0 0-4.5Zm0-7.25v2.75m0 13.5v2.75M2.5 12h2.75m13.5 0h2.75',
)
export const CrossedPin = lineIcon(
  'M8.2 3.9A7 7 0 0 1 19 9.75c0 1.4-.5 2.85-1.2 4.2M15.9 16.9C14 19.3 12 21 12 21S5 15.1 5 9.75c0-1.05.2-2 .65-2.95M3.5 4.5l16.5 16.5',
)
