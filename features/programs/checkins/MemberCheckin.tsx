/*
 * Shows a member one check-in and, below it, the coach's answer. MemberCheckin loads the check-in
 * by its id and fills the same screen frame with the card, a load error or a skeleton. CoachReply
 * draws the answer from the check-in and the program context, and the coach's own reply screen
 * uses it too, so a change to it shows on both sides.
 */
import type { ProgramCheckin } from '@/contract/programs';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { LoadFailed } from '@/shell/LoadFailed';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { usePaneBack } from '@/shell/usePaneBack';

import { type ProgramContext, useProgramContext } from '../frame/useProgramContext';
import { useCheckin } from '../usePrograms';
import { CheckinCard } from './CheckinCard';

/** One check-in of mine, and what the coach wrote back. */
export function MemberCheckin({ communityId, checkinId }: { communityId: string; checkinId: string }) {
  const back = usePaneBack();
  const words = useStrings().programs;
  const context = useProgramContext();
  // The check-in wins over an error: if a later read fails while data is still held, the card
  // stays. Until it arrives, the title and subtitle use general words and the community's name.
  const { data: checkin, error, refetch } = useCheckin(communityId, checkinId);
  return (
    <ProgramActionScreen
      top={
        <SubTop
          title={checkin ? words.weekN(checkin.week) : words.notStarted.checkinTitle}
          subtitle={checkin?.programTitle ?? context.communityName}
          onBack={back}
        />
      }
    >
      {checkin ? (
        <CheckinCard checkin={checkin} mineIn={communityId} />
      ) : error ? (
        <LoadFailed error={error} onBack={back} onRetry={() => void refetch()} />
      ) : (
        <SkeletonList variant="row" count={4} />
      )}
      {checkin ? <CoachReply checkin={checkin} context={context} /> : null}
    </ProgramActionScreen>
  );
}

export function CoachReply({ checkin, context }: { checkin: ProgramCheckin; context: ProgramContext }) {
  const { c } = useTheme();
  const words = useStrings().programs;
  const { coachFull, coachName, coachAvatar } = context;
  // The default covers undefined only, as for a reply without day notes.
  const { coachReply, adjustments = [] } = checkin;
  // An empty reply counts as none, and the day notes are then left out as well: they show only
  // below a written answer.
  if (!coachReply) return <Note kitIcon="clock" tone="meta" text={words.checkin.awaiting} />;
  return (
    <Card style={{ gap: 12 }}>
      <Row
        style={{ paddingHorizontal: 0, paddingVertical: 0 }}
        leading={<PersonPhoto name={coachFull} uri={coachAvatar} size={40} />}
        title={words.checkin.reply(coachName)}
        meta={coachFull}
      />
      <Text selectable style={[typeStyle('body'), { color: c.ink }]}>
        {coachReply}
      </Text>
      {adjustments.length > 0 ? <SectionLabel tight text={words.checkin.dayNotes} /> : null}
      {adjustments.map(({ day, note }) => (
        <Text key={`${day} ${note}`} style={[typeStyle('body'), { color: c.ink2 }]}>
          {`${words.dayN(day)} · ${note}`}
        </Text>
      ))}
    </Card>
  );
}
