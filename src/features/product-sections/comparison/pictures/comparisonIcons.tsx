import { lineIcon } from '@/ui/pictures/LineIcon'

export const ParametersIcon = lineIcon(
  'M9 3.5h6m-5 0v6L4.9 18.2a1.5 1.5 0 0 0 1.3 2.3h11.6a1.5 1.5 0 0 0 1.3-2.3L14 9.5v-6M7.2 14.5h9.6',
)
export const ReportIcon = lineIcon(
  'M13.5 3.5h-6a2 2 0 0 0-2 2v13a2 2 0 0 0 2 2h9a2 2 0 0 0 2-2v-10l-5-5Zm0 0v5h5M9 13h6m-6 3.5h4',
)
export const EditIcon = lineIcon(
  'm4.5 19.5 1-4.25L16 4.75a1.8 1.8 0 0 1 2.5 0l.75.75a1.8 1.8 0 0 1 0 2.5L8.75 18.5l-4.25 1ZM14 6.75 17.25 10',
)

/** Two arrows that pass each other. */
export const CompareIcon = lineIcon('M4 8h15.5m-4-4 4 4-4 4M20 16H4.5m4-4-4 4 4 4')
