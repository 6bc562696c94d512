/*
 * Checks guests in at the door from a typed code or the camera, both of which end in `send`. That
 * puts the code at the top of `scans` without an outcome, asks the platform, and then fills the
 * outcome in. `Verdict` draws each entry: the newest in a live region above the camera, the older
 * ones below it. Codes are compared in the form `codeOf` gives them, so anything that looks one up
 * must go through it too.
 */
import { useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { QrScanner } from '@/auth/scan/QrScanner';
import type { CheckInResult } from '@/contract/eventTools';
import { dotted } from '@/core/format/dotted';
import { shortDateTime } from '@/core/format/shortDate';
import { typedCode } from '@/core/format/typedCode';
import { useStrings } from '@/core/locale/useStrings';
import { eventDashboardQuery } from '@/core/queries/events';
import { useScreenPoll } from '@/core/realtime/polling';
import { ManagePage } from '@/features/studio/ManagePage';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { haptic } from '@/kit/feedback';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';

import type { EventIds } from '../EventIds';
import { attendeeLine, guestName } from './attendeeLine';
import { useCheckIn } from './useCheckIn';

/**
 * One line of the scan history. `code` is unique within the list and serves as its React key.
 */
interface Scan {
  code: string;
  /** None until the platform has answered. */
  outcome?: CheckInResult | { problem: string };
}

const KEPT_SCANS = 6;

/** The door. It works without the event's record, which only gives the count. */
export function EventScan({ communityId, eventId }: EventIds) {
  const words = useStrings().eventTools.scan;
  const read = eventDashboardQuery(communityId, eventId);
  const dashboard = useQuery({ ...read, refetchInterval: useScreenPoll(30_000) }).data;
  const checkIn = useCheckIn({ communityId, eventId });
  const [typed, setTyped] = useState('');
  const [scans, setScans] = useState<Scan[]>([]);
  // A ref rather than state, because it must change at once: the camera can report the same code
  // again before the next render. Only the same code is held back, so another guest's may be sent
  // while this one waits.
  const onTheirWay = useRef(new Set<string>());

  async function send(text: string) {
    const code = codeOf(text);
    if (!code || onTheirWay.current.has(code)) return;
    onTheirWay.current.add(code);
    // A repeated code moves to the top instead of appearing twice. With A to F kept, scanning C
    // gives C, A, B, D, E, F; scanning G then pushes F out.
    setScans((before) => [{ code }, ...before.filter((scan) => scan.code !== code)].slice(0, KEPT_SCANS));
    const outcome = await checkIn(code);
    onTheirWay.current.delete(code);
    // Matched by code and not by place, since other scans may have moved the entry while the
    // answer was on its way. If it has been pushed out of the list by then, nothing changes.
    setScans((before) => before.map((scan) => (scan.code === code ? { code, outcome } : scan)));
    // A refused or failed code stays in the field, so the host can correct it or send it again.
    if ('problem' in outcome) return;
    // A ticket that was already in gives no haptic, so the host can feel the difference without
    // looking.
    if (outcome.checkedInNow) haptic.success();
    // The next code may be half typed by now.
    setTyped((now) => (codeOf(now) === code ? '' : now));
  }

  // With no scans yet `newest` is undefined and the ready note takes its place.
  const [newest, ...earlier] = scans;
  return (
    <ManagePage
      title={words.title}
      communityId={communityId}
      subtitle={dashboard?.event.title}
      purpose={dashboard && words.count(dashboard.counts.checkedIn, dashboard.counts.confirmed)}
    >
      <Stack>
        <FormCard>
          <FormRow label={words.code}>
            <View style={styles.typing}>
              <View style={styles.field}>
                <FieldInput
                  aria-label={words.code}
                  autoCapitalize="characters"
                  autoCorrect={false}
                  maxLength={40}
                  returnKeyType="go"
                  submitBehavior="submit"
                  value={typed}
                  onChangeText={setTyped}
                  onSubmitEditing={() => void send(typed)}
                />
              </View>
              <Button
                variant="mini"
                miniTone="p"
                title={words.checkIn}
                whyNot={!codeOf(typed) && words.needCode}
                onPress={() => void send(typed)}
              />
            </View>
          </FormRow>
        </FormCard>
        <View role="status" aria-live="polite">
          {newest ? (
            <Verdict {...newest} />
          ) : (
            <Note tone="meta" kitIcon="qr" text={words.ready} style={styles.verdict} />
          )}
        </View>
        <QrScanner onCode={(text) => void send(text)} />
        {earlier.length > 0 ? <SectionLabel text={words.earlier} /> : null}
        {earlier.map((scan) => (
          <Verdict key={scan.code} {...scan} />
        ))}
      </Stack>
    </ManagePage>
  );
}

/**
 * Upper case makes "run-7k2" and "RUN-7K2" one code. An empty result means there is nothing to
 * send: `send` returns early and the button gives its reason.
 */
const codeOf = (text: string) => typedCode(text).toUpperCase();

/**
 * Has four looks: waiting while `outcome` is missing, red for a problem, mint for a guest let in
 * just now, and gold for one who was already in.
 */
function Verdict({ code, outcome }: Scan) {
  const { events, eventsMore, eventTools } = useStrings();
  const words = eventTools.scan;
  // Shortened for display alone. The input stops at 40 characters but a QR code from the camera
  // may hold more, and the whole of it is still sent and used as the key.
  const shortCode = code.slice(0, 40);
  if (!outcome)
    return (
      <Note tone="meta" kitIcon="clock" title={words.checking} text={shortCode} style={styles.verdict} />
    );
  if ('problem' in outcome)
    return (
      <Note tone="red" kitIcon="alert" title={outcome.problem} text={shortCode} style={styles.verdict} />
    );
  // Past the two returns above, `outcome` can only be a `CheckInResult`. The 0 given to
  // `attendeeLine` is a list index, which counts only for a waitlisted attendee without a
  // position.
  const { attendee, checkedInNow } = outcome;
  // A ticket for a family is shown again by those of them who come later.
  const line = checkedInNow
    ? attendeeLine(attendee, 0, { events, eventsMore })
    : dotted(words.since(shortDateTime(attendee.checkedInAt ?? '')), attendee.tierName);
  return (
    <Note
      tone={checkedInNow ? 'mint' : 'gold'}
      kitIcon={checkedInNow ? 'check' : 'info'}
      title={guestName(attendee)}
      text={`${checkedInNow ? events.manage.checkedInWord : words.alreadyIn} · ${line}`}
      style={styles.verdict}
    />
  );
}

const styles = StyleSheet.create({
  typing: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  field: { flex: 1, minWidth: 0 },
  // The camera below stays where it is from one guest to the next.
  verdict: { minHeight: 72, alignItems: 'center' },
});
