/** Animates the next change of layout; does nothing where the system can't. */
export type LayoutAnimationSwitch = { easeNextLayout(durationMs: number): void }
