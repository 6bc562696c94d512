/*
 * Shows a community to someone who is not in it yet, with the next step in the bar. Without an
 * outcome the bar holds the rules checkbox and the button that leads to signing in; with one, a
 * note tells what became of the request and the bar offers a look at the community. The checkbox
 * and the button meet in the state of `JoinPreview`: a press without the needed yes sets `missed`
 * instead of moving on. What crosses the sign-in is the invite code, kept in the auth store.
 */
import { type Href, useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import type { InvitePreview, JoinOutcome } from '@/contract/join';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { useWideKind } from '@/kit/layout/windowKind';
import { Note } from '@/kit/cards/Note';
import { Row } from '@/kit/rows/Row';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useSeenDevice } from '@/shell/useSeenDevice';

import { doorLine } from '../community/doorLine';
import { Inside } from '../community/Inside';
import { PanelCommunity } from '../community/PanelCommunity';
import { RuleList } from '../community/RuleList';
import { useCreatorCard } from '../community/useCreatorCard';
import { AcceptRules } from './AcceptRules';
import { JoinFrame } from './JoinFrame';
import { ruleLines } from './rules';

interface JoinPreviewProps {
  framed: boolean;
  onClose?: () => void;
  code: string;
  group?: string;
  preview: InvitePreview;
  /** What became of the wish to join, where the person stays here. */
  outcome?: JoinOutcome['outcome'];
}

/** The community that an invite opens, before the person is in it. */
export function JoinPreview({ framed, onClose, code, group, preview, outcome }: JoinPreviewProps) {
  const { c } = useTheme();
  const strings = useStrings();
  const { discover, redirectNL, shell } = strings;
  // Lives as long as this component is mounted, so the box starts empty each time the preview is
  // opened.
  const [accepted, setAccepted] = useState(false);
  const [missed, setMissed] = useState(false);
  const { community, creator } = preview;
  // A window over a page is never treated as wide, even in a wide browser.
  const isWide = useWideKind() !== 'phone' && !framed;
  const { page } = useCreatorCard(community.handle);
  // Counts the parsed lines rather than testing the text: "- \n•\n\n" is not empty but yields no
  // rule, so there is no checkbox, no section, and the button is not held back.
  const hasRules = ruleLines(community.rules).length > 0;
  const door = outcome ? null : doorLine(community, strings);
  // Encoding keeps characters such as "&" or "#" in the group from cutting the query short. With
  // code "abc" and group "7" the route becomes "/join/abc?group=7"; without a group it is
  // "/join/abc".
  const query = group ? `?group=${encodeURIComponent(group)}` : '';
  const bar = outcome ? (
    <GoOn communityId={community.id} onClose={onClose} />
  ) : (
    <>
      {hasRules ? <AcceptRules accepted={accepted} missed={missed} onChange={setAccepted} /> : null}
      <SignInToJoin
        title={community.asksFirst ? redirectNL.ask : discover.join}
        code={code}
        onHeld={hasRules && !accepted ? () => setMissed(true) : undefined}
      />
    </>
  );
  return (
    <JoinFrame framed={framed} onClose={onClose} bar={bar} route={`/join/${code}${query}`}>
      {outcome ? <Outcome outcome={outcome} /> : null}
      <PanelCommunity
        community={community}
        creator={creator}
        inside={<Inside page={page} first={firstName(creator.displayName)} wide={isWide} />}
      />
      {door ? <Note kitIcon="info" text={door} /> : null}
      <LinkedTo
        preview={preview}
        group={group}
        groupName={page?.groups.find(({ id }) => id === group)?.name}
      />
      {hasRules ? (
        <View>
          <SectionLabel first text={discover.rules} />
          <Card>
            <RuleList rules={community.rules} />
          </Card>
        </View>
      ) : null}
      <Note icon="eye-off" tone="meta" text={shell.join.privateHere} />
      {hasRules && !outcome ? (
        <Text style={[typeStyle('meta'), { color: c.meta, textAlign: 'center' }]}>
          {shell.join.rulesOnce}
        </Text>
      ) : null}
    </JoinFrame>
  );
}

/** The group or the thing that the link was made for. */
function LinkedTo({
  preview,
  group,
  groupName,
}: {
  preview: InvitePreview;
  group?: string;
  groupName?: string;
}) {
  const { shareItem } = useStrings();
  const { item } = preview;
  // A group named by the link is looked up among the groups of the creator's page, and
  // `preview.group` is not used in its place, since that may be a different group. Until the page
  // has loaded, or when no id matches, the name is undefined and its row is left out.
  const name = group ? groupName : preview.group?.name;
  // Without this the section label would stand over an empty card.
  if (!item && !name) return null;
  return (
    <View>
      <SectionLabel first text={shareItem.linkOpened} />
      <Card kind="list" divided>
        {item ? (
          <Row leading={<KitTile icon="flag" tone="green" round />} title={item.title} meta={item.subtitle} />
        ) : null}
        {name ? <Row leading={<KitTile icon="groups" />} title={name} /> : null}
      </Card>
    </View>
  );
}

/**
 * The second branch takes in whatever is not `pending_approval`. That fits because `JoinFlow`
 * keeps a signed-in person here only for that outcome or for `payment_required` without a product.
 */
function Outcome({ outcome }: { outcome: JoinOutcome['outcome'] }) {
  const { discover } = useStrings();
  return outcome === 'pending_approval' ? (
    <Note tone="mint" kitIcon="check" title={discover.askedTitle} text={discover.pending} />
  ) : (
    <Note tone="gold" kitIcon="info" text={discover.payFirst} />
  );
}

/** Keeps the invite for the moment after the sign-in. `onHeld` is called instead while something is missing. */
function SignInToJoin({ title, code, onHeld }: { title: string; code: string; onHeld?: () => void }) {
  const router = useRouter();
  // The code is stored before the first wait, so it is in place whichever page opens. `seen` is
  // read from the store again after `load` has finished, because a value taken earlier could be
  // out of date. `push` keeps the preview in the history for whoever turns back.
  const goOn = async () => {
    useAuth.getState().setPendingJoinCode(code);
    await useSeenDevice.getState().load();
    router.push(useSeenDevice.getState().seen ? '/sign-in' : '/sign-up');
  };
  // With `onHeld` set, `goOn` does not run at all, so a press changes no route.
  return <Button title={title} onPress={onHeld ?? (() => void goOn())} />;
}

/** People who wait at the door may look at the community meanwhile. */
function GoOn({ communityId, onClose }: { communityId: string; onClose?: () => void }) {
  const router = useRouter();
  const { gateNL } = useStrings();
  // The window is closed first, so it does not stay over the page that opens. `replace` takes the
  // current page out of the history, so going back does not land on it.
  const look = () => {
    onClose?.();
    router.replace({ pathname: '/(app)/discover/[handle]', params: { handle: communityId } } as Href);
  };
  return <Button variant="secondary" title={gateNL.seeCommunity} onPress={look} />;
}
