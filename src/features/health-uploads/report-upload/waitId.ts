/** A report that a link opens leaves the wait of an upload open beneath it: that one still holds the photos. */
export const waitIdOf = ({ params }: { params?: { report_id?: unknown } }) =>
  params?.report_id ? 'stored' : 'new'
