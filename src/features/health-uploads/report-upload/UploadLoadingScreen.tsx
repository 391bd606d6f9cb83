import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const UploadLoadingScreen = () => <NotBuiltYet name="Report" />
