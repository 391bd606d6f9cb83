import { createContext } from 'react'

/** Knows the fields of a form that show an error. */
export const FormFaults = createContext<
  | {
      /** `top` is the field's place on the page; without one it is right again. */
      note(label: string, top?: number): void
      showFirst(): void
    }
  | undefined
>(undefined)
