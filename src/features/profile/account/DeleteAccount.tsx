import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const DeleteAccount = () => <NotBuiltYet name="Delete account" />
