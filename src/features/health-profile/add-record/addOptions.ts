import type { ComponentType } from 'react'
import {
  NoteIcon,
  PdfIcon,
  PrescriptionIcon,
  ReportIcon,
  SelfTestIcon,
} from '@/features/health-profile/add-record/pictures/addRecordIcons'
import type { sendHealthEvent } from '@/features/health-profile/sendHealthEvent'
import { CameraIcon, ImageIcon } from '@/ui/pictures/fileIcons'
import type { IconProps } from '@/ui/pictures/Sign'

type Option = {
  title: string
  Icon: ComponentType<IconProps>
  event: Parameters<typeof sendHealthEvent>[0]
}

/** Where photos and files come from. */
export type FileSource = 'camera' | 'gallery' | 'pdf'
export type Tile = Option & { source: FileSource }

const tiles = (events: Record<FileSource, Option['event']>): Tile[] => [
  { title: 'Take a Photo', Icon: CameraIcon, source: 'camera', event: events.camera },
  { title: 'Upload Image', Icon: ImageIcon, source: 'gallery', event: events.gallery },
  { title: 'Upload PDF', Icon: PdfIcon, source: 'pdf', event: events.pdf },
]

/** All that can be added. Some of it first unfolds into where it comes from. */
export const ADD_OPTIONS = [
  {
    key: 'labReport',
    title: 'Upload a Lab Report',
    Icon: ReportIcon,
    event: 'uploadReportClicked',
    subOptions: tiles({
      camera: 'takeReportPhotoClicked',
      gallery: 'uploadImageReportClicked',
      pdf: 'uploadPdfReportClicked',
    }),
  },
  {
    key: 'prescription',
    title: 'Upload a Prescription',
    Icon: PrescriptionIcon,
    event: 'uploadPrescriptionClicked',
    subOptions: tiles({
      camera: 'takePrescriptionPhotoClicked',
      gallery: 'uploadPrescriptionImageClicked',
      pdf: 'uploadPrescriptionPdfClicked',
    }),
  },
  { key: 'selfTest', title: 'Log a Self Test Value', Icon: SelfTestIcon, event: 'addSelfTestClicked' },
  { key: 'selfNote', title: 'Write a Self Note', Icon: NoteIcon, event: 'addSelfNoteClicked' },
] as const satisfies (Option & { key: string; subOptions?: Tile[] })[]
export type AddOption = (typeof ADD_OPTIONS)[number]
