/*
 * Lists the examples of bars, sheets, dialogs, forms and messages under the titles they are to be
 * shown by. The array order is the order in which a reader of the list meets them.
 */
import type { Example } from '@/ui/gallery/example'
import { Bars } from '@/ui/gallery/shells/Bars'
import { Cities } from '@/ui/gallery/shells/Cities'
import { Dialogs } from '@/ui/gallery/shells/Dialogs'
import { Failures } from '@/ui/gallery/shells/Failures'
import { Forms } from '@/ui/gallery/shells/Forms'
import { Messages } from '@/ui/gallery/shells/Messages'
import { SheetForms } from '@/ui/gallery/shells/SheetForms'
import { SheetHeights } from '@/ui/gallery/shells/SheetHeights'
import { Sheets } from '@/ui/gallery/shells/Sheets'
import { WholePage } from '@/ui/gallery/shells/WholePage'

/**
 * Entries hold component types and not elements, so importing the list renders nothing. An example
 * added here must work without props.
 */
export const shells: Example[] = [
  { title: 'Top bars', Example: Bars },
  { title: 'A page between its bars', Example: WholePage },
  { title: 'Form controls', Example: Forms },
  { title: 'Bottom sheets', Example: Sheets },
  { title: 'Forms in sheets', Example: SheetForms },
  { title: 'Heights of sheets', Example: SheetHeights },
  { title: 'Dialogs and panels', Example: Dialogs },
  { title: 'Cities', Example: Cities },
  { title: 'Failures', Example: Failures },
  { title: 'Messages', Example: Messages },
]
