import { Circle, Path, Svg } from 'react-native-svg'
import { RoundCheckOn } from '@/ui/pictures/checks'

/** A tick for a report that is there, a clock for one that is awaited. */
export const ReadySign = ({ isReady }: { isReady?: boolean }) =>
  isReady ? (
    <RoundCheckOn size={20} />
  ) : (
    <Svg width={20} height={20} viewBox="0 0 24 24" fill="none" strokeLinecap="round" strokeLinejoin="round">
      <Circle cx={12} cy={12} r={8.5} fill="#fff4e6" stroke="#ffac3b" strokeWidth={1.75} />
      <Path d="M12 7.5V12l3 2" stroke="#b26a07" strokeWidth={1.75} />
    </Svg>
  )
