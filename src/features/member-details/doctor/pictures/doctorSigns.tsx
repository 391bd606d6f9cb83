import { lineIcon } from '@/ui/pictures/LineIcon'

export const Information = lineIcon('M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18Zm0 8.25v5m0-8.5v.01')
