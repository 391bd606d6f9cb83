import type { Example } from '@/ui/gallery/example'
import { Bars } from '@/ui/gallery/shells/Bars'
import { Cities } from '@/ui/gallery/shells/Cities'
import { Dialogs } from '@/ui/gallery/shells/Dialogs'
import { Forms } from '@/ui/gallery/shells/Forms'
import { Messages } from '@/ui/gallery/shells/Messages'
import { Sheets } from '@/ui/gallery/shells/Sheets'

export const shells: Example[] = [
  { title: 'Top bars', Example: Bars },
  { title: 'Form controls', Example: Forms },
  { title: 'Bottom sheets', Example: Sheets },
  { title: 'Dialogs and panels', Example: Dialogs },
  { title: 'Cities', Example: Cities },
  { title: 'Messages', Example: Messages },
]
