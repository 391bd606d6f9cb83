import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const OrderDetails = () => <NotBuiltYet name="Order details" />
