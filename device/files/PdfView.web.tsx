import type { PdfViewProps } from './PdfView';

/** Without the viewer's own bar: whether the file may be saved is the page's to say. */
const Frame = ({ url, title }: PdfViewProps) => (
  // oxlint-disable-next-line react/iframe-missing-sandbox -- browsers show no PDF in a sandbox
  <iframe
    title={title}
    src={`${url}#toolbar=0&view=FitH`}
    style={{ position: 'absolute', width: '100%', height: '100%', border: 0 }}
  />
);

export const PdfView = navigator.pdfViewerEnabled ? Frame : null;
