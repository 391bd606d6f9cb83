/*
 * Draws small pictures of two kinds of documents, a report and a prescription. Both scale through
 * their view box, so callers choose one measure and the strokes grow along with the shapes. Stroke
 * width, caps and joins are set once on an outer element and inherited, and single paths override
 * the width where they need a bolder line. The two components share only the outline colour.
 */
import { Circle, G, Path, Rect, Svg } from 'react-native-svg'

/**
 * Outlines in both pictures use this colour. NoRecordsPicture.tsx has its own constant with the
 * same value.
 */
const INK = '#244c44'

type ReportDocumentProps = {
  /**
   * Both the width and the height. The view box has 48 units, so at a size of 96 the usual stroke
   * of 1.5 units is drawn 3 wide.
   */
  size: number
  /** true for a report of the company's laboratories that also opens as a page. The picture gets a chart and a seal. */
  isInteractive?: boolean
}

/**
 * The tile, the sheet and its folded corner are common to both variants and differ only in colour.
 * The details come after them because they're painted on top of the sheet. Without `isInteractive`
 * the plain variant with the curve is drawn.
 */
export const ReportDocument = ({ size, isInteractive }: ReportDocumentProps) => (
  <Svg width={size} height={size} viewBox="0 0 48 48" fill="none" role="presentation">
    <Rect width={48} height={48} rx={10} fill={isInteractive ? '#fff0dd' : '#e5f7f1'} />
    <G strokeWidth={1.5} strokeLinecap="round" strokeLinejoin="round">
      <Path d="M14 6h15l8 8v24a3 3 0 0 1-3 3H14a3 3 0 0 1-3-3V9a3 3 0 0 1 3-3Z" fill="#ffffff" stroke={INK} />
      <Path d="M29 6v5a3 3 0 0 0 3 3h5Z" fill={isInteractive ? '#ffc16c' : '#99e1ca'} stroke={INK} />
      {isInteractive ? (
        <>
          <Path d="M16 13h7m-7 4.5h4" stroke="#ff970a" strokeWidth={2} />
          <Path d="M17 34v-4m5 4v-9m5 9v-6" stroke="#ffac3b" strokeWidth={3.5} />
          <Circle cx={36} cy={36} r={7} fill="#01b37a" stroke="#ffffff" />
          <Path d="m33 36.25 2.2 2.2 3.9-4.2" stroke="#ffffff" strokeWidth={1.75} />
        </>
      ) : (
        <>
          <Path d="M16 13h7m-7 4.5h4" stroke="#01b37a" strokeWidth={2} />
          <Path d="M16 26h3l2.25-4.5 3.5 8L27 26h5" stroke={INK} />
          <Path d="M16 35h16" stroke="#9cccbf" />
        </>
      )}
    </G>
  </Svg>
)

/** A doctor's sheet. Its width and height are as 10 to 13. */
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
