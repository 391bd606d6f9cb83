/*
 * Builds one small picture for each permission, keyed by name. A shared helper lays the drawing on
 * a rounded square, and the drawings use a grid of 32 by 32. The elements are made once, when the
 * module loads, so they are placed as they are and not called as components.
 */
import type { ReactNode } from 'react'
import { Circle, Path, Rect, Svg } from 'react-native-svg'

/**
 * Changes the size on screen only. The view box keeps its own 32, so the drawings scale and need
 * no new numbers.
 */
const SIZE = 32

/** Two tones on a soft square. They show at a glance what a permission is about. */
const permissionIcon = (tint: string, drawing: ReactNode) => (
  <Svg
    width={SIZE}
    height={SIZE}
    viewBox="0 0 32 32"
    fill="none"
    strokeLinecap="round"
    strokeLinejoin="round"
  >
    <Rect width={32} height={32} rx={10} fill={tint} />
    {drawing}
  </Svg>
)

/**
 * Goes under the orange drawings.
 */
const WARM = '#fff4e6'
/**
 * Goes under the green drawings.
 */
const FRESH = '#e5f7f1'

/**
 * Later shapes cover earlier ones, as with the folded corner of the file: the page is cut from
 * 18,7 to 23,12, and the fold fills exactly that cut.
 */
export const permissionIcons = {
  LOCATION: permissionIcon(
    WARM,
    <>
      <Path d="M16 25.5s7-5.6 7-11a7 7 0 0 0-14 0c0 5.4 7 11 7 11Z" fill="#ff970a" />
      <Circle cx={16} cy={14.5} r={2.75} fill="#ffffff" />
    </>,
  ),
  FILES: permissionIcon(
    FRESH,
    <>
      <Path
        d="M10 8.5A1.5 1.5 0 0 1 11.5 7H18l5 5v11.5a1.5 1.5 0 0 1-1.5 1.5h-10a1.5 1.5 0 0 1-1.5-1.5Z"
        fill="#01b37a"
      />
      <Path d="M18 7v3.5a1.5 1.5 0 0 0 1.5 1.5H23Z" fill="#99e1ca" />
      <Path d="M13 16.5h7M13 20.25h4.5" stroke="#ffffff" strokeWidth={1.75} />
    </>,
  ),
  CONTACTS: permissionIcon(
    WARM,
    <>
      <Circle cx={16} cy={12} r={4} fill="#ff970a" />
      <Path d="M8.5 24a7.5 7.5 0 0 1 15 0 1 1 0 0 1-1 1h-13a1 1 0 0 1-1-1Z" fill="#ffc16c" />
    </>,
  ),
  CAMERA: permissionIcon(
    FRESH,
    <>
      <Path
        d="M7 13a2 2 0 0 1 2-2h2.5l1.5-2.5h6L20.5 11H23a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2H9a2 2 0 0 1-2-2Z"
        fill="#01b37a"
      />
      <Circle cx={16} cy={17} r={4.25} fill="#ffffff" />
      <Circle cx={16} cy={17} r={2} fill="#244c44" />
    </>,
  ),
  WIFI: permissionIcon(
    WARM,
    <>
      <Path d="M7.5 13.5a12 12 0 0 1 17 0" stroke="#ffc16c" strokeWidth={2.25} />
      <Path d="M10.75 17.25a7.5 7.5 0 0 1 10.5 0" stroke="#ffac3b" strokeWidth={2.25} />
      <Circle cx={16} cy={22} r={2.25} fill="#ff970a" />
    </>,
  ),
}
