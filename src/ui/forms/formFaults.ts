import { createContext } from 'react'

/** Collects the fields of a form that show an error. */
export const FormFaults = createContext<
  | {
      /** `top` is the place of a wrong field on the page. Without it the field is right again. */
      note(label: string, top?: number): void
      showFirst(): void
    }
  | undefined
>(undefined)
