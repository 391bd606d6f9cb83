import { Circle, G, Path, Rect, Svg } from 'react-native-svg'

const INK = '#244c44'

const Sheet = ({ paper, fold }: { paper: string; fold: string }) => (
  <>
    <Path d="M13 6h15l8 8v24a3 3 0 0 1-3 3H13a3 3 0 0 1-3-3V9a3 3 0 0 1 3-3Z" fill={paper} stroke={INK} />
    <Path d="M28 6v5a3 3 0 0 0 3 3h5Z" fill={fold} stroke={INK} />
  </>
)

type ReportDocumentProps = {
  size: number
  /** It also exists as a page to explore: this one is orange, and holds a chart. */
  isInteractive?: boolean
}

/** A signed report of the laboratory. */
export const ReportDocument = ({ size, isInteractive }: ReportDocumentProps) => (
  <Svg width={size} height={size} viewBox="0 0 48 48" fill="none" role="presentation">
    <Rect width={48} height={48} rx={10} fill={isInteractive ? '#fff0dd' : '#e5f7f1'} />
    <G strokeWidth={1.5} strokeLinecap="round" strokeLinejoin="round">
      <Sheet paper="#ffffff" fold={isInteractive ? '#ffc16c' : '#99e1ca'} />
      <Path d="M15 13h7m-7 4.500h4" stroke={isInteractive ? '#ff970a' : '#01b37a'} strokeWidth={2} />
      {isInteractive ? (
        <Path d="M16 34v-4m5 4v-9m5 9v-6" stroke="#ffac3b" strokeWidth={3.5} />
      ) : (
        <Path d="M15 23.500h15M15 28h11m-11 4.500h8" stroke="#9cccbf" />
      )}
      <Circle cx={35} cy={36} r={7} fill={isInteractive ? '#ff970a' : '#01b37a'} stroke="#ffffff" />
      <Path d="m32 36.250 2.200 2.200 3.900-4.200" stroke="#ffffff" strokeWidth={1.75} />
    </G>
  </Svg>
)

/** A doctor's sheet, ten wide for each thirteen of its height. */
export const PrescriptionDocument = ({ height }: { height: number }) => (
  <Svg
    width={(height * 10) / 13}
    height={height}
    viewBox="0 0 40 52"
    fill="none"
    strokeWidth={1.5}
    strokeLinecap="round"
    strokeLinejoin="round"
    role="presentation"
  >
    <Path
      d="M5 1.500h21.500L38 13v34.500a3 3 0 0 1-3 3H5a3 3 0 0 1-3-3v-43a3 3 0 0 1 3-3Z"
      fill="#fffaf3"
      stroke={INK}
    />
    <Path d="M26.500 1.500V10a3 3 0 0 0 3 3H38Z" fill="#ffc16c" stroke={INK} />
    <Path
      d="M9.500 24V11.500h4.250a3.500 3.500 0 0 1 0 7H9.500m4 0 7 9.500m0-6.750-5 6.750"
      stroke="#ff970a"
      strokeWidth={2.25}
    />
    <Path d="M9.500 34h21m-21 4.750h16" stroke="#cde5df" strokeWidth={2} />
    <Path d="M21 45.500c2-4 3.500-3.500 3.250-1s2 .500 3-1 2 1 3.750 0" stroke="#01b37a" />
  </Svg>
)
