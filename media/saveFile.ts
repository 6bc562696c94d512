import { type FileToShare, shareFile } from '@/device/files/shareFile';

/** The name has its ending, as the person will see it. */
type SaveRequest = Omit<FileToShare, 'title'> & Partial<Pick<FileToShare, 'title'>>;

/** A name is no way into another folder. */
function plainName(name: string) {
  const last = name
    .split(/[/\\]/)
    .at(-1)!
    .replaceAll(/\p{Cc}/gu, '');
  return /^\.*$/.test(last) ? 'file' : last;
}

/** Without its first mark, a spreadsheet on Windows reads the Hindi of a table as signs. */
const forSpreadsheets = (data: SaveRequest['data']) =>
  typeof data === 'string' && /[\u0080-\uFFFF]/.test(data) && !data.startsWith('\uFEFF')
    ? `\uFEFF${data}`
    : data;

/** Lets the person save, open or send a file of theirs. Gives its address once they are through. */
export const saveFile = ({ name, title = name, data, ...content }: SaveRequest): Promise<string> =>
  shareFile({
    ...content,
    data: content.mimeType.startsWith('text/csv') ? forSpreadsheets(data) : data,
    name: plainName(name),
    title,
  });
