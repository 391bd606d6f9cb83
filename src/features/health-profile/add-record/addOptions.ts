/*
 * Builds the fixed list of ways to add a record, with the title, icon and analytics event of each
 * entry. `tiles` turns three events into the camera, gallery and PDF choices, and the two upload
 * entries keep its result as `subOptions`. The self test and the self note have no such choices.
 * `AddOption` is derived from the list, so the keys that `useAddRecord` accepts follow from the
 * entries here.
 */
import type { ComponentType } from 'react'
import { EventNames, type EventName } from '@/analytics/eventNames'
import {
  NoteIcon,
  PdfIcon,
  PrescriptionIcon,
  ReportIcon,
  SelfTestIcon,
} from '@/features/health-profile/add-record/pictures/addRecordIcons'
import { CameraIcon, ImageIcon } from '@/ui/pictures/fileIcons'
import type { IconProps } from '@/ui/pictures/Sign'

type Option = {
  title: string
  Icon: ComponentType<IconProps>
  event: EventName
}

/** The source of photos and files. */
export type FileSource = 'camera' | 'gallery' | 'pdf'
export type Tile = Option & { source: FileSource }

/**
 * Gives lab reports and prescriptions the same titles, icons and order, so that just the events
 * differ. The `Record` type makes the compiler demand an event for each `FileSource`.
 */
const tiles = (events: Record<FileSource, Option['event']>): Tile[] => [
  { title: 'Take a Photo', Icon: CameraIcon, source: 'camera', event: events.camera },
  { title: 'Upload Image', Icon: ImageIcon, source: 'gallery', event: events.gallery },
  { title: 'Upload PDF', Icon: PdfIcon, source: 'pdf', event: events.pdf },
]

/** All kinds of records that can be added. Those with `subOptions` first unfold the possible sources. */
export const ADD_OPTIONS = [
  {
    key: 'labReport',
    title: 'Upload a Lab Report',
    Icon: ReportIcon,
    event: EventNames.uploadReportClicked,
    subOptions: tiles({
      camera: EventNames.takeReportPhotoClicked,
      gallery: EventNames.uploadImageReportClicked,
      pdf: EventNames.uploadPdfReportClicked,
    }),
  },
  {
    key: 'prescription',
    title: 'Upload a Prescription',
    Icon: PrescriptionIcon,
    event: EventNames.uploadPrescriptionClicked,
    subOptions: tiles({
      camera: EventNames.takePrescriptionPhotoClicked,
      gallery: EventNames.uploadPrescriptionImageClicked,
      pdf: EventNames.uploadPrescriptionPdfClicked,
    }),
  },
  {
    key: 'selfTest',
    title: 'Log a Self Test Value',
    Icon: SelfTestIcon,
    event: EventNames.addSelfTestClicked,
  },
  { key: 'selfNote', title: 'Write a Self Note', Icon: NoteIcon, event: EventNames.addSelfNoteClicked },
] as const satisfies (Option & { key: string; subOptions?: Tile[] })[]
/**
 * `as const` keeps the keys as literals, so `AddOption['key']` is a union of four strings and not
 * plain `string`.
 */
export type AddOption = (typeof ADD_OPTIONS)[number]
