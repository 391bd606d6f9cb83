import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const OrderTracker = () => <NotBuiltYet name="Order tracker" />
