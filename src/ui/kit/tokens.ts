import { Alias } from '@/ui/kit/alias'
import { Component } from '@/ui/kit/component'
import { Core } from '@/ui/kit/core'

export { Alias, Component, Core }

export const designTokens = { core: Core, component: Component, alias: Alias }

export type DesignTokens = typeof designTokens
