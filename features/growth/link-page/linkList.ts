import type { LinkKind, ProfileLink } from '@/contract/profile';
import { onTopOf } from '@/core/writes/onTopOf';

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

const byAddress = (links: readonly ProfileLink[]) => ({
  links: links.map((link) => ({ ...link, id: link.url })),
});

/** What was changed here, on top of the links as they stand: another phone may have added or removed some. */
export const linksOnTopOf = (
  now: readonly ProfileLink[],
  { opened, typed }: { opened: readonly ProfileLink[]; typed: readonly ProfileLink[] },
): ProfileLink[] =>
  onTopOf(byAddress(now), { opened: byAddress(opened), typed: byAddress(typed) }).links.map(
    ({ id: _id, ...link }) => link,
  );
