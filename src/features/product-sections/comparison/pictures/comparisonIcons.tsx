import { lineIcon } from '@/ui/pictures/LineIcon'

export const ReportIcon = lineIcon(
  'M13.5 3.5h-6a2 2 0 0 0-2 2v13a2 2 0 0 0 2 2h9a2 2 0 0 0 2-2v-10l-5-5Zm0 0v5h5M9 13h6m-6 3.5h4',
)
export const EditIcon = lineIcon(
  'm4.5 19.5 1-4.25L16 4.75a1.8 1.8 0 0 1 2.5 0l.75.75a1.8 1.8 0 0 1 0 2.5L8.75 18.5l-4.25 1ZM14 6.75 17.25 10',
)
