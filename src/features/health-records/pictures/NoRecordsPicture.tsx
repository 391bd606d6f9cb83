import { Circle, Ellipse, G, Path, Rect, Svg } from 'react-native-svg'

const INK = '#244c44'

/** A folder into which a report and a prescription go. */
export const NoRecordsPicture = ({ width }: { width: number }) => (
  <Svg width={width} height={width * 0.8} viewBox="0 0 200 160" fill="none" role="presentation">
    <Path d="M20 84C18 44 56 16 102 14s82 30 80 70-38 60-84 60-76-20-78-60Z" fill="#e5f7f1" />
    <Ellipse cx={100} cy={144} rx={66} ry={5} fill="#ccf0e4" />
    <G stroke={INK} strokeWidth={2.25} strokeLinecap="round" strokeLinejoin="round">
      <Path
        d="M48 62a6 6 0 0 1 6-6h26l9 10h58a6 6 0 0 1 6 6v60a6 6 0 0 1-6 6H54a6 6 0 0 1-6-6Z"
        fill="#ffac3b"
      />
      <G transform="rotate(-7 78 70)">
        <Rect x={56} y={30} width={44} height={64} rx={5} fill="#ffffff" />
        <Path d="M63 52h7l4-9 6 16 4-7h9" stroke="#01b37a" />
        <Path d="M64 70h27M64 78h18" stroke="#9cccbf" />
      </G>
      <G transform="rotate(8 122 72)">
        <Rect x={102} y={36} width={42} height={60} rx={5} fill="#ffffff" />
        <Path d="M110 60V46h5a4 4 0 0 1 0 8h-5m5 0 9 10m0-7-7 8" />
        <Path d="M110 75h26M110 83h16" stroke="#9cccbf" />
      </G>
      <Path
        d="M43 84h114a5 5 0 0 1 5 6l-8 43a6 6 0 0 1-6 5H52a6 6 0 0 1-6-5l-8-43a5 5 0 0 1 5-6Z"
        fill="#ffc16c"
      />
      <Path d="M100 118c-8-5-12-9-12-14a6 6 0 0 1 12-2 6 6 0 0 1 12 2c0 5-4 9-12 14Z" fill="#ffffff" />
      <Path d="M166 40v9m-4.5-4.5h9" stroke="#01b37a" />
    </G>
    <Circle cx={36} cy={52} r={4} fill="#ffc16c" />
  </Svg>
)
