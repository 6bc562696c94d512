/*
 * Shows two switches that set screenshots and copying for a whole community, with a list below of
 * how each group stands. The page reads one protection record, and a switch sends its change
 * through useProtect. That writes the change into the cached record at once, so switches and group
 * lines move together without any state kept here.
 */
import { useQuery } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { protectionQuery } from '@/core/queries/protection';
import { ManagePage } from '@/features/studio/ManagePage';
import { Card } from '@/kit/cards/Card';
import { FormCard } from '@/kit/fields/FormCard';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { KitTile } from '@/kit/cards/KitTile';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { ListRow } from '@/kit/rows/ListRow';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';

import { useProtect } from './useProtect';

/** What members may do with the posts of all groups: take pictures of them, copy them, pass them on. */
export function Protection({ communityId }: { communityId: string }) {
  const words = useStrings().protection;
  const read = useQuery(protectionQuery(communityId));
  // Each switch passes on only its own field. The other stays undefined and is left as it is, in
  // the cache as well as in the request.
  const protect = useProtect(communityId);
  const record = read.data;
  // The record is asked for first and the error second, so a failed refetch leaves a page that has
  // already loaded standing. ReadFailed shows only when there is no record at all, and the
  // skeleton until either arrives. Group lines can differ from the switches above, because each is
  // drawn from the group's own values; the heading and the card are left out when there are no
  // groups.
  return (
    <ManagePage title={words.title} purpose={words.purpose} communityId={communityId}>
      {record ? (
        <Stack>
          <FormCard footer={words.everywhere}>
            <SwitchRow
              art={<KitTile icon="shield" size={36} />}
              title={words.screenshots}
              meta={words.screenshotsMeta}
              on={record.settings.screenshotBlock}
              onChange={(screenshotBlock) => protect.mutate({ screenshotBlock })}
            />
            <SwitchRow
              art={<KitTile icon="shareArrow" size={36} />}
              title={words.copying}
              meta={words.copyingMeta}
              on={record.settings.copyForward}
              onChange={(copyForward) => protect.mutate({ copyForward })}
            />
          </FormCard>
          {record.groups.length ? <SectionLabel text={words.groups} /> : null}
          {record.groups.length ? (
            <Card kind="list">
              {record.groups.map(({ id, name, screenshotBlock, copyForwardEnabled }, at) => (
                <ListRow
                  key={id}
                  title={name}
                  subtitle={`${screenshotBlock ? words.blocked : words.possible} · ${copyForwardEnabled ? words.mayCopy : words.noCopy}`}
                  last={at === record.groups.length - 1}
                />
              ))}
            </Card>
          ) : null}
        </Stack>
      ) : read.isError ? (
        <ReadFailed error={read.error} onRetry={read.refetch} />
      ) : (
        <SkeletonList count={4} />
      )}
    </ManagePage>
  );
}
