/*
 * Pairs a title with a component that can be rendered without props.
 */
import type { ComponentType } from 'react'

export type Example = { title: string; Example: ComponentType }
