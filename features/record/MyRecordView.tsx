import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { ModerationDecision, ModerationRecord } from '@/contract/moderation';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { myRecordQuery } from '@/core/queries/studio';
import { whenMuted } from '@/features/moderation/whenMuted';
import { runningMute, stillMuted } from '@/features/moderation/mutedWhyOf';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { StepLine } from '@/kit/rows/StepLine';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useNow } from '@/kit/useNow';

import { AiReviewCard, isWithPerson } from './AiReviewCard';
import { askable } from './appealable';
import { AppealForm } from './AppealForm';
import { appealSteps } from './appealSteps';
import { DecisionRow } from './DecisionRow';
import { useAppeals } from './useAppeals';

const HOUR = 3_600_000;

interface MyRecordViewProps {
  communityId: string;
  /** May be empty. */
  creatorFirst: string;
  /** The decision to ask about at once. */
  openAppeal?: string;
  /** The decision whose appeal is open. */
  viewing: string | null;
  onView: (decisionId: string | null) => void;
}

/** What the team of a community has decided about the reader, and the way to ask again. */
export function MyRecordView(props: MyRecordViewProps) {
  const { communityId, creatorFirst, openAppeal, viewing, onView } = props;
  const strings = useStrings();
  const { trust } = strings.community;
  const name = useMine(communityId)?.name ?? '';
  const query = useQuery({ ...myRecordQuery(communityId), refetchOnMount: 'always' });
  const appeals = useAppeals({ communityId, first: openAppeal, onFailed: () => onView(null) });
  const { appealing, text } = appeals;
  useKeptForm(`appeal.${communityId}`, { appealing, text }, (kept) => {
    appeals.open(kept.appealing);
    appeals.setText(kept.text);
  });
  const now = useNow();
  if (!query.data) return <ListState query={query} />;

  const { decisions, standing } = query.data;
  const mutedUntil = stillMuted(standing.mutedUntil, now);
  const running = mutedUntil && runningMute(query.data);
  const muteHours = (decision: ModerationDecision) =>
    decision === running
      ? Math.round((Date.parse(mutedUntil!) - Date.parse(decision.createdAt)) / HOUR)
      : null;

  const open = askable(decisions);
  const viewed = decisions.find(({ id }) => id === viewing);
  if (viewed)
    return (
      <Stack>
        <Card kind="list">
          <DecisionRow decision={viewed} creatorFirst={creatorFirst} muteHours={muteHours(viewed)} />
        </Card>
        {isWithPerson(viewed) ? <AiReviewCard decision={viewed} /> : null}
        <Card>
          <StepLine flushEnd steps={appealSteps(viewed, strings, trust.reversed)} />
        </Card>
      </Stack>
    );
  return (
    <Stack>
      <Standing standing={standing} mutedUntil={mutedUntil || null} />
      {decisions.filter(isWithPerson).map((decision) => (
        <AiReviewCard key={decision.id} decision={decision} />
      ))}
      {decisions.length === 0 ? (
        <EmptyState kitIcon="shield" title={trust.noneTitle(name)} />
      ) : (
        <>
          <SectionLabel text={trust.decisions} />
          <Card kind="list" divided>
            {decisions.map((decision) => {
              const { id } = decision;
              const mayAsk = open.includes(decision);
              const isOpen = appeals.appealing === id && mayAsk;
              return (
                <View key={id}>
                  <DecisionRow
                    decision={decision}
                    creatorFirst={creatorFirst}
                    muteHours={muteHours(decision)}
                    onAppeal={mayAsk && !isOpen ? () => appeals.open(id) : undefined}
                    onView={() => onView(id)}
                  />
                  {isOpen ? (
                    <View style={styles.form}>
                      <AppealForm
                        text={appeals.text}
                        setText={appeals.setText}
                        error={appeals.error}
                        isPending={appeals.isPending}
                        onSend={(said) => {
                          onView(id);
                          appeals.send(id, said);
                        }}
                      />
                    </View>
                  ) : null}
                </View>
              );
            })}
          </Card>
        </>
      )}
    </Stack>
  );
}

interface StandingProps {
  standing: ModerationRecord['standing'];
  mutedUntil: string | null;
}

function Standing({ standing: { strikes, strikeDays, statusReason }, mutedUntil }: StandingProps) {
  const { trust } = useStrings().community;
  return (
    <Card kind="list" divided>
      {mutedUntil ? (
        <Row
          wrap
          leading={<KitTile icon="clock" tone="gold" />}
          title={trust.mutedUntil(whenMuted(mutedUntil))}
          meta={statusReason || trust.mutedCan}
        />
      ) : null}
      <Row
        wrap
        leading={<KitTile icon="shield" tone={strikes > 0 ? 'gold' : 'green'} />}
        title={trust.strikes(strikes)}
        meta={strikes > 0 ? trust.strikesFor(strikeDays) : undefined}
      />
    </Card>
  );
}

const styles = StyleSheet.create({ form: { paddingHorizontal: 16, paddingTop: 4, paddingBottom: 16 } });
