/*
 * Lists the items of one day in a card for each part, and shows the item whose `idx` equals `open`
 * in a sheet. Which one is open belongs to the parent, which hears of changes through `onOpen`.
 * Ticks from a row and from the sheet both go through `flip`, and no tick is kept here: `done` is
 * read from the program that is handed in.
 */
import { View } from 'react-native';

import type { ProgramDetail, ProgramItem } from '@/contract/programs';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';

import type { ProgramContext } from '../frame/useProgramContext';
import { ItemRow } from '../progress/ItemRow';
import { useTickItem } from '../useTickItem';
import { MoveSheet } from './MoveSheet';
import { Swaps } from './Swaps';

interface DayItemsProps {
  communityId: string;
  program: ProgramDetail;
  context: ProgramContext;
  day: number;
  /** They can be ticked. */
  hasCome: boolean;
  /** The `idx` of the one that is read whole. */
  open: number | null;
  onOpen: (idx: number | null) => void;
}

/** What a day asks for, by its parts. Each opens with its clip and what the coach says to it. */
export function DayItems({ communityId, program, context, day, hasCome, open, onOpen }: DayItemsProps) {
  const tick = useTickItem(communityId, program.id);
  // Days count from 1 and the list from 0; a day beyond the list has no items.
  const items = program.dayList[day - 1]?.items ?? [];
  // A Set keeps the order of first appearance. Items in the parts A, B, A give two cards, the
  // third item joining the first; items without a part share a card that has no label.
  const parts = [...new Set(items.map(({ part = '' }) => part))];
  // Looked up on each render, so the sheet gets the current `done`, and an `idx` this day lacks
  // opens nothing.
  const opened = items.find(({ idx }) => idx === open);
  const flip = (item: ProgramItem) => tick({ day, idx: item.idx, done: !item.done });
  return (
    <>
      <Stack>
        {parts.flatMap((part) => [
          part ? <SectionLabel key={`part ${part}`} tight text={part} /> : null,
          <Card key={part || 'items'} kind="list" divided>
            {items
              .filter((item) => (item.part ?? '') === part)
              .map((item) => (
                <View key={item.id ?? item.idx}>
                  <ItemRow
                    kind={program.kind}
                    item={item}
                    onPress={() => onOpen(item.idx)}
                    onTick={hasCome ? () => flip(item) : undefined}
                  />
                  <Swaps communityId={communityId} programId={program.id} day={day} item={item} />
                </View>
              ))}
          </Card>,
        ])}
      </Stack>
      {opened ? (
        <MoveSheet
          key={opened.idx}
          item={opened}
          canTick={hasCome}
          coachName={context.coachName}
          coachAvatar={context.coachAvatar}
          onFlip={(item) => {
            // `item` is still as it was before the flip: ticking it closes the sheet, while taking
            // a tick back leaves it open.
            flip(item);
            if (!item.done) onOpen(null);
          }}
          onClose={() => onOpen(null)}
        />
      ) : null}
    </>
  );
}
