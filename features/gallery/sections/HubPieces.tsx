/*
 * Shows the building pieces of a community's hub: counters, filter chips, joined thread rows,
 * parts for the inside of a card, and the places of a real community. The first groups use fixed
 * data and local state. The last takes the first community of the signed-in person, runs the hub
 * hooks on it and turns the resulting rows into cards, so it is missing for someone with no
 * community.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { useMyCommunities } from '@/core/communities/useMyCommunities';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { pageX } from '@/kit/theme/sizes';

import { HubFoot } from '../../cards/kit/actions/HubFooter';
import { HubMini } from '../../cards/kit/actions/HubMini';
import { HubBanner } from '../../cards/kit/pictures/HubBand';
import { CardWords, HubCard } from '../../hub/cards/HubCard';
import { RichTile } from '../../hub/cards/RichTile';
import { HubDateTile } from '../pieces/cards/HubDateTile';
import { ChipWrap, FilterChips } from '../pieces/hub/FilterChips';
import { type QueueTile, QueueTiles } from '../pieces/hub/QueueTiles';
import { RunRow, sliceOf } from '../pieces/hub/RunRow';
import { ThreadRow } from '../pieces/hub/ThreadRow';
import { BatchesHubTile } from '../pieces/hub/BatchesHubTile';
import { useBatchesHubTile } from '../../hub/tiles/useBatchesHubTile';
import { useHubRows } from '../../hub/tiles/useHubRows';
import { useHubData } from '../../hub/useHubData';

const nothing = () => undefined;
/**
 * One fixed time feeds the threads and both date tiles, so those dates do not depend on the day
 * the gallery is opened.
 */
const at = '2026-07-14T09:00:00.000Z';

/**
 * The key tells the tiles apart, so it must be unique. Only the paid tile sets the gold flag,
 * which puts both looks next to each other.
 */
const tiles: QueueTile[] = [
  {
    key: 'paid',
    label: 'Paid',
    count: 3,
    sub: '₹60 waiting',
    icon: 'zap',
    tint: '#E3A008',
    gold: true,
    onPress: nothing,
  },
  {
    key: 'new',
    label: 'New',
    count: 12,
    sub: 'Since Monday',
    icon: 'inbox',
    tint: '#3366FF',
    onPress: nothing,
  },
  {
    key: 'done',
    label: 'Answered',
    count: 140,
    sub: 'This month',
    icon: 'check',
    tint: '#334155',
    onPress: nothing,
  },
];

/**
 * The second thread leaves out the unread flag, credits and caption, so the row is also seen with
 * its least content.
 */
const threads = [
  {
    id: 'a',
    name: 'Neha Kulkarni',
    preview: 'I get a stitch after two kilometres',
    unread: true,
    credits: 20,
    caption: 'Reply in 3 h',
  },
  { id: 'b', name: 'Imran Shaikh', preview: 'Thank you, see you on Sunday!' },
];

/**
 * Kept apart from the section because its hooks need a community id and hooks cannot be called
 * conditionally. The parent mounts it only when a community exists.
 */
function Places({ community: { id, name, niche, role } }: { community: MyCommunity }) {
  // Data is fetched first and then shaped into rows. The creator flag goes to the data hook here
  // and to the batches hook below, so both must judge the role the same way. A missing niche is
  // passed on as null.
  const rows = useHubRows(id, niche ?? null, useHubData(id, role === 'creator'));
  return (
    <Sample label={`The places of ${name}`}>
      {rows.map(({ key, kind, label, line, muted, a11y, onPress }) => (
        <HubCard key={key} label={a11y} onPress={onPress}>
          <RichTile kind={kind} muted={muted} />
          <CardWords title={label} line={line} />
        </HubCard>
      ))}
      <BatchesHubTile tile={useBatchesHubTile(id, role === 'creator')} />
    </Sample>
  );
}

function Samples() {
  // The filter only drives the look of the chips. The threads below are not filtered by it.
  const [filter, setFilter] = useState<string | null>(null);
  // One flag drives two chips: the second shows its opposite, so exactly one is on, and pressing
  // either swaps them.
  const [isTicked, setTicked] = useState(true);
  // Destructuring an empty list gives undefined, which the check at the end of the markup relies
  // on.
  const [first] = useMyCommunities().all;
  // The negative margin cancels the page's side padding so that the rows reach the edges. Each row
  // learns its place from its index and the total, here (0, 2) and (1, 2), so pass the length of
  // the list actually drawn or the joined card loses its proper ends. Only index 0 gets the wash.
  return (
    <>
      <Sample label="Counters">
        <QueueTiles tiles={tiles} />
      </Sample>
      <Sample label="Chips, and rows that make one card">
        <View style={{ marginHorizontal: -pageX }}>
          <View style={{ marginBottom: 8 }}>
            <FilterChips
              value={filter}
              onChange={setFilter}
              options={[
                { label: 'All', count: 15 },
                { key: 'paid', label: 'Paid', count: 3 },
                { key: 'later', label: 'Later', count: 0 },
              ]}
            />
          </View>
          {threads.map((thread, index) => (
            <RunRow key={thread.id} slice={sliceOf(index, threads.length)} wash={index === 0}>
              <ThreadRow {...thread} at={at} onOpen={nothing} />
            </RunRow>
          ))}
        </View>
        <ChipWrap
          options={[
            { key: 'a', label: 'Morning crew', on: isTicked, onPress: () => setTicked(!isTicked) },
            { key: 'b', label: '10K squad', on: !isTicked, onPress: () => setTicked(!isTicked) },
          ]}
        />
      </Sample>
      <Sample label="For the inside of a card">
        <HubBanner tone="teal" icon="cal" label="Sunday run" height={52} />
        <View style={{ flexDirection: 'row', gap: 12 }}>
          <HubDateTile iso={at} />
          <HubDateTile small iso={at} />
        </View>
        <HubFoot price="₹499">
          <HubMini title="Book" onPress={nothing} />
        </HubFoot>
      </Sample>
      {first ? <Places community={first} /> : null}
    </>
  );
}

export const section: GallerySection = { title: 'HubPieces', Samples };
