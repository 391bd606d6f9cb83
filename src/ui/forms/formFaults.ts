import { createContext } from 'react'

/** Knows the fields of a form that show an error. */
export const FormFaults = createContext<
  | {
      /** `top` is the place on the page of a field with an error; without it the field is right again. */
      note(label: string, top?: number): void
      showFirst(): void
    }
  | undefined
>(undefined)
