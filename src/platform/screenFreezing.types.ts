/** Screens below the visible one stop redrawing until they are seen again. */
export type ScreenFreezing = { switchOn(): void }
