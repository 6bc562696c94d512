import type { ReactNode } from 'react';

export interface PdfViewProps {
  url: string;
  title: string;
}

/** Fills its parent with a PDF; null where a page cannot show one in itself. The phone has apps that read them. */
export const PdfView: ((props: PdfViewProps) => ReactNode) | null = null;
