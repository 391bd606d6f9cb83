import type { OrderKey } from '@/core/api/orderRecords'

export type WebviewParams = {
  link?: string
  cancelText?: string
  /** When the browser arrives at this address, it closes itself. */
  successPaymentURL?: string
  closeWebView?: () => void
  hideBottomBar?: boolean
  /** Called once the browser is open. */
  cancelPaymentScreenLoader?: () => void
  isPayment?: boolean
}

declare module '@/core/navigation/routes' {
  interface Routes {
    /** All other parameters become part of the page's address, too. */
    TrackingPageWebView: Partial<OrderKey> & Record<string, unknown>
    KezReportWebView: { order: string | number; city: string } & Record<string, unknown>
    WebView: WebviewParams | undefined
  }
}
