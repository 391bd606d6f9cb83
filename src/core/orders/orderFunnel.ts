import type { FunnelStep, OrderFunnelConfig } from '@/core/config/documents/orderFunnelConfig'

export type OrderFunnel = {
  /** The document, but `isNewOrderFunnel` is true only if the present city allows the funnel. */
  filteredOrderFunnelConfig: OrderFunnelConfig
  /** The step that this screen leads to; missing on the last one. */
  nextStep?: FunnelStep
  /** Counted from 1; null on a screen that is no step. */
  currentStep: { stepNumber: number | null; totalSteps: number | null }
}

export const NO_FUNNEL: OrderFunnel = {
  filteredOrderFunnelConfig: {},
  currentStep: { stepNumber: null, totalSteps: null },
}

/** Without a funnel the cart leads straight to the order. */
const ORDER: FunnelStep = { nextScreen: 'Order', currentCTA: 'Book Now' }

/** The facts that decide about the funnel: the document, the screen and the city. Any may still be unknown. */
export type FunnelPlace = { config?: OrderFunnelConfig; routeName?: string; cityCode?: string }

/** The funnel as seen from a screen. If the screen isn't a step, the step stays as it was `before`. */
export function funnelFrom(
  before: OrderFunnel,
  { config = {}, routeName, cityCode }: FunnelPlace,
): OrderFunnel {
  const isNewOrderFunnel = config.isNewOrderFunnel === true && allows(config.filters?.city, cityCode)
  const filteredOrderFunnelConfig = { ...config, isNewOrderFunnel }
  const steps = config.funnelSteps ?? []
  const index = steps.findIndex(step => routeName !== undefined && isStepOf(step, routeName))
  if (index < 0) {
    return { ...before, filteredOrderFunnelConfig, nextStep: isNewOrderFunnel ? steps[0] : ORDER }
  }
  return {
    filteredOrderFunnelConfig,
    nextStep: steps[index + 1] ?? before.nextStep,
    currentStep: { stepNumber: index + 1, totalSteps: steps.length },
  }
}

type CityFilter = NonNullable<OrderFunnelConfig['filters']>['city']

const allows = (filter: CityFilter, cityCode = ''): boolean =>
  filter?.enable !== true || Boolean(filter.allow?.includes(cityCode))

const isStepOf = (step: FunnelStep, routeName: string): boolean =>
  step.routeCheck === true
    ? Boolean(step.nextToCurrentScreen?.includes(routeName))
    : step.nextScreen === routeName
