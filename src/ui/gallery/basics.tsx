/*
 * Pairs each example of the basic components with the title that the gallery prints above it. The
 * list holds the component functions and not finished elements, so nothing is rendered until the
 * gallery does it.
 */
import { AppButtons, CustomButtons, SubmitButtons } from '@/ui/gallery/basics/Buttons'
import { Choices, Fields } from '@/ui/gallery/basics/Fields'
import { KitButtons } from '@/ui/gallery/basics/KitButtons'
import { Parts, Waiting } from '@/ui/gallery/basics/Parts'
import { Pictures } from '@/ui/gallery/basics/Pictures'
import { Colours, Type } from '@/ui/gallery/basics/Tokens'
import type { Example } from '@/ui/gallery/example'

/**
 * These come before the shells on the page. A new example shows up only once it has an entry here.
 */
export const basics: Example[] = [
  { title: 'Colours', Example: Colours },
  { title: 'Type', Example: Type },
  { title: 'Buttons', Example: AppButtons },
  { title: 'Submit buttons', Example: SubmitButtons },
  { title: 'Buttons of 40 points', Example: CustomButtons },
  { title: 'Buttons of the component kit', Example: KitButtons },
  { title: 'Fields', Example: Fields },
  { title: 'Choices', Example: Choices },
  { title: 'Parts', Example: Parts },
  { title: 'Pictures', Example: Pictures },
  { title: 'Waiting', Example: Waiting },
]
