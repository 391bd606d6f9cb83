import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const EditMemberScreen = () => <NotBuiltYet name="Member" />
