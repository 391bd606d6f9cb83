import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const AddressesScreen = () => <NotBuiltYet name="Addresses" />
