/*
 * Shows a mastermind with its cover, facts, deadline and the steps of applying, above a button
 * that hands over to the caller. It fetches and writes nothing itself: the group comes in as props
 * and a press goes out through onApply. The deadline is worked out once, and the button, the first
 * step and the note all draw on that result, so they cannot contradict each other.
 */
import { StyleSheet, View } from 'react-native';

import type { Group, Mastermind } from '@/contract/group';
import { useStrings } from '@/core/locale/useStrings';
import { applyClosed, dayLabel } from '@/features/cards/niche/horoscopeDates';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { CoverArt } from '@/kit/pictures/CoverArt';
import { StepLine } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { GroupFrame } from '../GroupFrame';
import { type GroupShare, ShareGroupButton } from '../join/ShareGroupButton';

interface MastermindApplyProps {
  communityName: string;
  group: Pick<Group, 'id' | 'name' | 'description' | 'memberCount'> & {
    mastermind: Mastermind;
    /**
     * Null means no deadline to name: the first step then has its general text and the note below
     * the card is left out.
     */
    applyBy: string | null;
    place: string | null;
    callFirst: boolean;
  };
  coverKey: string | null;
  /** For the cover of a community without a picture. */
  niche?: string | null;
  creatorFirst: string;
  share: GroupShare;
  onApply: () => void;
}

/** A mastermind, for somebody who has not applied. */
export function MastermindApply({
  communityName,
  group,
  coverKey,
  niche,
  creatorFirst,
  share,
  onApply,
}: MastermindApplyProps) {
  const { c } = useTheme();
  const { p17Groups, nicheB, mastermind } = useStrings();
  const words = p17Groups.mastermind;
  // The time comes from useNow and not from the group, so whether applying is closed is worked out
  // again on each render.
  const closed = applyClosed(group.applyBy, useNow());
  // Keeps null as null and formats only a real date, so `day` also serves as the test for whether
  // there is a deadline to show.
  const day = group.applyBy && dayLabel(group.applyBy);
  // Where there is a day, the ternary first picks one of two wording functions and then calls it
  // with that day. The call step is spread in from a list of one or none, so there are four steps
  // with callFirst and three without, with the decision last in both cases.
  const steps = [
    {
      title: mastermind.youApply,
      meta: day ? (closed ? words.closed : words.closes)(day) : mastermind.youApplyMeta,
    },
    { title: mastermind.reads(creatorFirst), meta: mastermind.readsMeta },
    ...(group.callFirst ? [{ title: words.callStep, meta: words.callMeta }] : []),
    { title: mastermind.decision, meta: mastermind.decisionMeta },
  ];
  // Once closed, the button stays in place but is disabled and says so, and the note changes its
  // tone along with its wording.
  return (
    <GroupFrame
      title={nicheB.mastermind.title}
      sub={communityName}
      right={<ShareGroupButton share={share} />}
      foot={
        <Button
          title={closed ? words.closedButton : nicheB.mastermind.apply}
          disabled={closed}
          onPress={onApply}
        />
      }
    >
      <Card kind="bare" style={styles.card}>
        <View style={styles.cover}>
          <CoverArt uri={publicAssetUrl(coverKey)} niche={niche} colors={[c.primary, c.primarySolid]} />
        </View>
        <View style={styles.body}>
          <Text role="heading" variant="heading">
            {group.name}
          </Text>
          {group.description ? (
            <Text variant="body" tone="muted">
              {group.description}
            </Text>
          ) : null}
          <View style={styles.facts}>
            <Tag icon="ticket" label={nicheB.mastermind.seats(group.mastermind.seats)} />
            <Tag icon="users" label={words.members(group.memberCount)} />
            {group.place ? <Tag icon="mappin" label={words.where(group.place)} /> : null}
          </View>
        </View>
      </Card>
      {day ? (
        <Note
          kitIcon="cal"
          tone={closed ? 'meta' : 'gold'}
          text={(closed ? words.closedOn : words.applyBy)(day)}
        />
      ) : null}
      <SectionLabel text={mastermind.how} />
      <Card>
        <StepLine flushEnd steps={steps} />
      </Card>
    </GroupFrame>
  );
}

/**
 * The hidden overflow on the card and the cover cuts the picture off at their bounds.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  cover: { height: 110, overflow: 'hidden' },
  body: { padding: 16, gap: 6 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 6 },
});
