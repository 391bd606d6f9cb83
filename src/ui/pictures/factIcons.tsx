import { Sign, sign } from '@/ui/pictures/Sign'

export const TestsIncluded = sign('testsIncluded')
export const Parameters = sign('parameters')
export const Clock = sign('clock')
/** A fork and a knife. */
export const Fasting = sign('fasting')
export const Male = sign('male')
export const Female = sign('female')
/** Two arrows that pass each other. */
export const Compare = sign('compare')

export const Lightning = () => <Sign name="lightning" size={16} color="#ffffff" />
