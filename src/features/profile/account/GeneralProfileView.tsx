import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const GeneralProfileView = () => <NotBuiltYet name="General profile" />
