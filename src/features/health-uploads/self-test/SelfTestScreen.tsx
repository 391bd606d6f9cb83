import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const SelfTestScreen = () => <NotBuiltYet name="Self test" />
