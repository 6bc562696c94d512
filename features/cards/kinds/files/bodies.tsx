/*
 * Maps each kind of file card to its body. Most share FileKitBody, and `withArt` hands the same
 * `compact` flag to the body and its drawing so that both shrink together.
 */
import type { ReactNode } from 'react';

import { compactPair } from '../../frame/compactPair';
import { hubPair } from '../../frame/hubBody';
import { Cells, Code, Grid, Pages, Staff } from './fileArt';
import { FileKitBody, type FileKitData } from './FileKitBody';
import { NotesPdfChannel } from './NotesPdfCard';

/** The kinds differ in their drawing alone. */
const withArt = (Art: (props: { compact: boolean }) => ReactNode) =>
  compactPair<FileKitData>(({ data, compact }) => (
    <FileKitBody data={data} compact={compact} art={<Art compact={compact} />} />
  ));

/**
 * `notesPdf` has its own body and data type, so it bypasses `withArt`.
 */
export const bodies = {
  codeKit: withArt(Code),
  notesPdf: hubPair(NotesPdfChannel),
  pattern: withArt(Grid),
  printable: withArt(Pages),
  sheetMusic: withArt(Staff),
  template: withArt(Cells),
};
