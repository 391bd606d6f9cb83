/*
 * Draws the picture for an empty list of records as one vector graphic. The caller gives only the
 * width, and the height follows from it: a width of 125 gives a height of 100, the same shape as
 * the 250 by 200 view box. Later shapes paint over earlier ones, so the back of the folder comes
 * first, then the two tilted sheets, then the front, which hides their lower ends. Moving the
 * front up in the order would make the sheets lie on top of the folder.
 */
import { Circle, Ellipse, G, Path, Rect, Svg } from 'react-native-svg'

/**
 * The outline colour of the folder, the sheets and the heart. The pictures in documents.tsx
 * declare the same value for themselves, so a change here doesn't reach them.
 */
const INK = '#244c44'

/** An open folder that waits for its first papers. Four fifths as high as wide. */
export const NoRecordsPicture = ({ width }: { width: number }) => (
  <Svg width={width} height={width * 0.8} viewBox="0 0 250 200" fill="none" role="presentation">
    <Path d="M24 110C14 62 58 18 122 14s112 30 108 84-44 82-110 82-88-26-96-70Z" fill="#e5f7f1" />
    <Ellipse cx={125} cy={182} rx={80} ry={6} fill="#cde5df" />
    <G strokeWidth={2.5} strokeLinecap="round" strokeLinejoin="round">
      <Path d="M58 70a7 7 0 0 1 7-7h33l11 12h76a7 7 0 0 1 7 7v86H58Z" fill="#ffc16c" stroke={INK} />
      <G transform="rotate(-7 100 90)">
        <Rect x={73} y={40} width={62} height={92} rx={6} fill="#ffffff" stroke={INK} />
        <Path d="M84 56h24m-24 10h14" stroke="#01b37a" strokeWidth={4} />
        <Path d="M84 82h10l5-9 7 17 6-12 4 4h9" stroke="#ff970a" />
      </G>
      <G transform="rotate(8 158 90)">
        <Rect x={127} y={46} width={56} height={86} rx={6} fill="#fffaf3" stroke={INK} />
        <Path
          d="M138 78V59h7a5.500 5.500 0 0 1 0 11h-7m6 0 11 14m0-10-8 10"
          stroke="#ff970a"
          strokeWidth={3}
        />
        <Path d="M138 94h32m-32 9h22" stroke="#cde5df" strokeWidth={4} />
      </G>
      <Path
        d="M45 104a7 7 0 0 1 7-8h146a7 7 0 0 1 7 8l-10 66a9 9 0 0 1-9 8H64a9 9 0 0 1-9-8Z"
        fill="#ffac3b"
        stroke={INK}
      />
      <Path
        d="M125 153s-17-9-17-20a9 9 0 0 1 17-4 9 9 0 0 1 17 4c0 11-17 20-17 20Z"
        fill="#ffffff"
        stroke={INK}
      />
      <Path d="M125 134v9m-4.500-4.500h9" stroke="#01b37a" />
      <Path d="M212 52v12m-6-6h12" stroke="#01b37a" />
    </G>
    <Circle cx={42} cy={62} r={4.5} fill="#ffc16c" />
    <Circle cx={206} cy={82} r={3} fill="#99e1ca" />
  </Svg>
)
