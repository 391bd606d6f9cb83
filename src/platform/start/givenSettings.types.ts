/** The settings this build, or on the web this page, was given. Nothing is checked yet. */
export type GivenSettings = Record<string, unknown>
