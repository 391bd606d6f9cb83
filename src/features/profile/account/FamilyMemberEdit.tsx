import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const FamilyMemberEdit = () => <NotBuiltYet name="Family member" />
