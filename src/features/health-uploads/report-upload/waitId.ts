/**
 * During an upload, a link may open a stored report. The two get different ids, so the upload's screen stays open
 * below. It still has the photos.
 */
export const waitIdOf = ({ params }: { params?: { report_id?: unknown } }) =>
  params?.report_id ? 'stored' : 'new'
