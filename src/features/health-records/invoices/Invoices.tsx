import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const Invoices = () => <NotBuiltYet name="Invoices" />
