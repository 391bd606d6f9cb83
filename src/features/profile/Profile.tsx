import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const Profile = () => <NotBuiltYet name="Profile" />
