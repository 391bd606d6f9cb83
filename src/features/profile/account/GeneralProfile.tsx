import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const GeneralProfile = () => <NotBuiltYet name="General profile" />
