import { Circle, Ellipse, G, Path, Rect, Svg } from 'react-native-svg'

/** A page with a crack, and a plaster over it. */
export const PatchedPage = ({ width, height }: { width: number; height: number }) => (
  <Svg width={width} height={height} viewBox="0 0 200 160" fill="none" role="presentation">
    <Path d="M24 84C18 46 52 16 98 14s84 24 80 66-34 62-82 62-68-26-72-58Z" fill="#fff4e6" />
    <Ellipse cx={100} cy={144} rx={64} ry={5} fill="#ffeace" />
    <G strokeLinecap="round" strokeLinejoin="round">
      <Rect
        x={60}
        y={28}
        width={80}
        height={108}
        rx={12}
        fill="#ffffff"
        stroke="#244c44"
        strokeWidth={2.25}
      />
      <Rect x={70} y={39} width={60} height={32} rx={8} fill="#e5f7f1" />
      <Path d="M91 50v1.5m18-1.5v1.5" stroke="#244c44" strokeWidth={3.25} />
      <Path d="M95 62q5-4 10 0" stroke="#244c44" strokeWidth={2} />
      <Circle cx={83} cy={58} r={3.5} fill="#ff733e" opacity={0.3} />
      <Circle cx={117} cy={58} r={3.5} fill="#ff733e" opacity={0.3} />
      <Path d="M72 83h28M72 124h20" stroke="#c8d2cf" strokeWidth={4} />
      <Path d="m60 102 13-5 9 9 12-7 18 8 16-13 12 4" stroke="#244c44" strokeWidth={2} />
      <G transform="rotate(-52 118 104)">
        <Rect
          x={84}
          y={92}
          width={68}
          height={24}
          rx={12}
          fill="#ff970a"
          stroke="#244c44"
          strokeWidth={2.25}
        />
        <Rect x={107} y={92} width={22} height={24} fill="#ffe5c2" stroke="#244c44" strokeWidth={2.25} />
        <Path d="M94 104h.1m6-4h.1m0 8h.1M136 100h.1m0 8h.1m6-4h.1" stroke="#ffffff" strokeWidth={2.5} />
      </G>
      <Path d="M160 44v9m-4.5-4.5h9" stroke="#01b37a" strokeWidth={2.25} />
    </G>
    <Circle cx={40} cy={56} r={4} fill="#ffc16c" />
  </Svg>
)
