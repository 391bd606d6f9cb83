import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const ActiveOrdersScreen = () => <NotBuiltYet name="Active orders" />
