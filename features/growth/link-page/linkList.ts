import type { LinkKind, ProfileLink } from '@/contract/profile';

import { type LinkEditRow, labelOfRow, urlOfRow } from './linkRows';

type ChannelNames = Partial<Record<LinkKind, string>>;

/** What is stored for the rows of an editor; empty ones are left out. */
export const linksOf = (rows: LinkEditRow[], channelNames: ChannelNames): ProfileLink[] =>
  rows
    .filter((row) => urlOfRow(row) !== '')
    .map((row) => ({
      label: labelOfRow(row, channelNames),
      url: urlOfRow(row),
      kind: row.kind,
      description: row.description?.trim() || null,
    }));

/** Whether both lists say the same, in the same order. */
export const sameLinks = (a: ProfileLink[], b: ProfileLink[]) =>
  a.length === b.length &&
  a.every((link, at) => {
    const other = b[at]!;
    return (
      link.label === other.label &&
      link.url === other.url &&
      link.kind === other.kind &&
      (link.description ?? null) === (other.description ?? null)
    );
  });
