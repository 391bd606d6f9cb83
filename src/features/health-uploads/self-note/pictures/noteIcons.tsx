import { lineIcon } from '@/ui/pictures/LineIcon'

export const Camera = lineIcon(
  'M5 7.5h2.5L9 5h6l1.5 2.5H19a2 2 0 0 1 2 2V17a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V9.5a2 2 0 0 1 2-2Zm7 2.25a3.25 3.25 0 1 0 0 6.5 3.25 3.25 0 0 0 0-6.5Z',
)
export const Gallery = lineIcon(
  'M5.5 4h13A1.5 1.5 0 0 1 20 5.5v13a1.5 1.5 0 0 1-1.5 1.5h-13A1.5 1.5 0 0 1 4 18.5v-13A1.5 1.5 0 0 1 5.5 4ZM4 16l4.25-4.25L13 16.5l2.5-2.5L20 18M15 7.75a1.25 1.25 0 1 0 .01 0Z',
)

// The formatting of a text.
export const HideKeyboard = lineIcon(
  'M4.5 4h15A1.5 1.5 0 0 1 21 5.5v8a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 3 13.5v-8A1.5 1.5 0 0 1 4.5 4ZM6.5 7.75v.01m3.65-.01v.01m3.7-.01v.01m3.65-.01v.01M8.5 11.5h7M9.5 18.5 12 21l2.5-2.5',
)
export const Bold = lineIcon('M7.5 5h5a3.5 3.5 0 0 1 0 7h-5Zm0 7h6a3.5 3.5 0 0 1 0 7h-6Z')
export const Italic = lineIcon('M10 5h7M7 19h7M13.75 5l-3.5 14')
export const Underline = lineIcon('M7 4.5v6.25a5 5 0 0 0 10 0V4.5M6 20h12')
export const BulletList = lineIcon('M9.5 6H20M9.5 12H20M9.5 18H20M4.75 6v.01M4.75 12v.01M4.75 18v.01')
export const Indent = lineIcon('M4 5h16M11 9.75h9M11 14.25h9M4 19h16M4 9.25 7 12l-3 2.75')
export const Outdent = lineIcon('M4 5h16M11 9.75h9M11 14.25h9M4 19h16M7 9.25 4 12l3 2.75')
export const Link = lineIcon(
  'M10 14a4 4 0 0 0 5.7 0l3.1-3.1a4 4 0 0 0-5.7-5.7l-1.4 1.4M14 10a4 4 0 0 0-5.7 0l-3.1 3.1a4 4 0 0 0 5.7 5.7l1.4-1.4',
)
