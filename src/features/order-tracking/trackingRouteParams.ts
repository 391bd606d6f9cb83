import type { OrderKey } from '@/core/api/orderRecords'

declare module '@/core/navigation/routes' {
  interface Routes {
    /** A new `refreshToken` loads the order again. */
    OrderTracker: (OrderKey & { refreshToken?: unknown }) | undefined
    OrderDetails: Partial<OrderKey> | undefined
  }
}
