import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const NewPaymentSummaryScreen = () => <NotBuiltYet name="New payment summary" />
