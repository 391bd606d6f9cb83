import { Sign } from '@/ui/pictures/Sign'
import { H } from '@/ui/scale'

const LINE = '#2f6358'
const TINT = '#ccf0e4'
const ACCENT = '#ff970a'

/** A list of measured values. */
export const ParametersIcon = () => (
  <Sign
    name="parametersDots"
    size={H(22)}
    color={ACCENT}
    under={{ parametersTint: TINT, parameters: LINE }}
  />
)

export const ReportTimeIcon = () => (
  <Sign name="stopwatchHands" size={H(22)} color={ACCENT} under={{ stopwatchTint: TINT, stopwatch: LINE }} />
)

export const TestsIcon = () => (
  <Sign name="flaskBubbles" size={H(22)} color={ACCENT} under={{ flaskTint: TINT, flask: LINE }} />
)

/** Two sparks, before the reason for which a section's products are shown. */
export const RecommendationIcon = () => (
  <Sign name="smallSpark" size={H(16)} color="#01b37a" under={{ largeSpark: ACCENT }} />
)

/** An arrow in a disc, which leads on to a list. */
export const ArrowDisc = ({ size, disc, arrow }: { size: number; disc: string; arrow: string }) => (
  <Sign name="discArrow" size={size} color={arrow} under={{ disc }} />
)
