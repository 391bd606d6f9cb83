import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const PaymentStatusScreen = () => <NotBuiltYet name="Payment status" />
