import type { NavigationProp } from '@react-navigation/native'
import { EventNames } from '@/analytics/eventNames'
import { MIXPANEL_EVENTS_CONSTANTS, MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { ActiveOrder } from '@/core/api/customerRecords'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { lookUp } from '@/core/plainObjects'
import { ActiveOrderCardState, ORDER_STATES, type CardState } from '@/features/active-orders/orderStates'

/** The data and functions that a card needs for one order. */
export type ActiveOrderCardItem = {
  status: CardState
  /** The bold texts take the places of "{0}", "{1}" … in turn. */
  description: string
  descriptionBoldText: string[]
  buttonText: string
  requestId: string
  onPress(): void
  /** Opens the interactive report, on the card that offers one. */
  onNewReportsPress?: () => void
  /** Lets a light pass over the button of the interactive report. */
  playAnimation?: boolean
}

type Navigation = Pick<NavigationProp<RouteParams>, 'navigate'>

/** A card for each order, in the given sequence. An order whose status has no card is left out. */
export const activeOrderItems = (orders: ActiveOrder[], navigation: Navigation) =>
  orders.flatMap(order => itemOf(order, navigation) ?? [])

function itemOf(order: ActiveOrder, navigation: Navigation): ActiveOrderCardItem | undefined {
  const state = lookUp(ORDER_STATES, order.status)
  if (!state) return undefined

  const { id: requestId, uuid: token, patient_information: patients = [] } = order
  const { description, boldText, buttonText, reportedAs, reportedButton = buttonText } = state
  const bold = typeof boldText === 'function' ? boldText(order) : boldText
  const isCompleted = order.status === 'completed'
  const orderId = patients[0]?.id
  const kezReport = isCompleted && patients.length === 1 && patients[0]?.is_kez_report ? orderId : undefined

  const report = (CTAName: string) =>
    MixpanelInstanceEvent(MIXPANEL_EVENTS_CONSTANTS.HOMEPAGE.ACTIVE_ORDER_BANNER, {
      status: reportedAs,
      CTAName,
      requestId,
      orderId,
    })

  return {
    status: kezReport === undefined ? state.card : ActiveOrderCardState.ReportsReadyWithKez,
    description,
    descriptionBoldText: bold ? [bold] : [],
    buttonText,
    requestId: String(requestId),
    onPress() {
      if (order.status === 'queued') sendToAllServices(EventNames.queuedStateOrderCardClicked)
      report(reportedButton)
      navigation.navigate(RouteNames.TRACKING_PAGE_WEBVIEW, {
        id: requestId,
        token,
        ...(isCompleted && { CTAName: reportedButton, requestId, orderId }),
      })
    },
    onNewReportsPress:
      kezReport === undefined
        ? undefined
        : () => {
            navigation.navigate(RouteNames.KEZ_REPORT_WEBVIEW, {
              order: kezReport,
              city: getCityCode(requestId),
            })
            report('View Kez Reports')
          },
  }
}

/** An order's id begins with the code of its city. */
export const getCityCode = (requestId: unknown): string =>
  (typeof requestId === 'string' && /^[a-z]{3}/i.exec(requestId)?.[0]) || 'BLR'
