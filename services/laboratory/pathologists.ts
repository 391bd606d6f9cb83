import type { Parameter } from './parameters'

type Pathologist = {
  id: number
  name: string
  qualification: string
  /** The profiles that this person approves. None: all profiles that nobody else approves. */
  profiles?: string[]
}

const PATHOLOGISTS: [Pathologist, ...Pathologist[]] = [
  { id: 811, name: 'Dr Nandini Bhat', qualification: 'MBBS, MD (Biochemistry)' },
  {
    id: 812,
    name: 'Dr Kavitha Subramaniam',
    qualification: 'MBBS, MD (Pathology)',
    profiles: ['Blood counts', 'Iron Profile', 'Tumor Markers'],
  },
  {
    id: 813,
    name: 'Dr Joseph Kurian',
    qualification: 'MBBS, MD (Microbiology)',
    profiles: ['Urinary Health', 'Gut Health Profile', 'Serological Profile'],
  },
]

/** The pathologist who approves our laboratories' results for a parameter. */
export const pathologistFor = ({ profile }: Parameter): Pathologist =>
  PATHOLOGISTS.find(({ profiles }) => profiles?.includes(profile)) ?? PATHOLOGISTS[0]
