import type { Program } from '@/contract/programs';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { useProgram } from '@/features/programs/usePrograms';
import { KitTile, type KitTileProps } from '@/kit/cards/KitTile';
import { Tag } from '@/kit/marks/Tag';

import { amountOf } from '../buyWords';
import { OfferRow, type OfferWords, Under } from './OfferRow';

type ProgressRowProps = OfferWords & Pick<KitTileProps, 'icon' | 'art'> & { done: number; total: number };

function ProgressRow({ icon, art, done, total, ...words }: ProgressRowProps) {
  const { youreOnIt } = useStrings().nicheB.buyRows;
  return (
    <OfferRow
      {...words}
      leading={<KitTile icon={icon} art={art} size={48} />}
      cut="meta"
      under={
        <Under value={total > 0 ? done / total : 0}>
          <Tag tone="mint" label={youreOnIt} />
        </Under>
      }
    />
  );
}

export function OnItRow(props: { title: string; done: number; total: number; onPress: () => void }) {
  const { lessonOf, continueWord } = useStrings().nicheB.buyRows;
  const meta = lessonOf(Math.min(props.done + 1, props.total), props.total);
  return <ProgressRow {...props} icon="book" art="pink" meta={meta} mini={continueWord} />;
}

interface ProgramRowProps {
  program: Program;
  onPress: () => void;
}

const dayReached = ({ myProgress, days }: Program) =>
  Math.min(Math.max(myProgress?.currentDay ?? 1, 1), days);

export function PlanOnRow({ program, onPress }: ProgramRowProps) {
  const { dayOf, today } = useStrings().nicheB.buyRows;
  const day = dayReached(program);
  const row = { title: program.title, done: day, total: program.days, onPress };
  return <ProgressRow {...row} icon="utensils" art="green" meta={dayOf(day, program.days)} mini={today} />;
}

// Creators name the parts of a day themselves.
const MORNING_AND_EVENING = [/^am$|morning|सुबह/i, /^pm$|evening|night|शाम|रात/i];

export function RoutineOnRow({ communityId, program, onPress }: ProgramRowProps & { communityId: string }) {
  const { dayOf, amPm } = useStrings().nicheB.buyRows;
  const day = dayReached(program);
  const steps = useProgram(communityId, program.id).data?.dayList.find((each) => each.day === day)?.items;
  const hasBoth = MORNING_AND_EVENING.every((name) => steps?.some(({ part }) => name.test(part ?? '')));
  const row = { title: program.title, done: day, total: program.days, onPress };
  return (
    <ProgressRow {...row} icon="repeat" art="pink" meta={dotted(dayOf(day, program.days), hasBoth && amPm)} />
  );
}

export function PlanRow({ program, isBought, onPress }: ProgramRowProps & { isBought: boolean }) {
  const { nicheB, community, market } = useStrings();
  const price = amountOf(program.sellPricePaise ?? program.pricePaise);
  const offer = price ? dotted(price, nicheB.buyRows.mealPlan) : nicheB.buyRows.freeForMembers;
  return (
    <OfferRow
      leading={<KitTile icon="heart" art="pink" size={48} />}
      title={program.title}
      meta={isBought ? market.owned : offer}
      mini={community.buy.verbs.view}
      onPress={onPress}
    />
  );
}
