/*
 * Lets staff answer report orders in text: pick an order, read the member's intake answers, write,
 * then save a draft or send. Typed words and chosen tags are held per order id, so switching
 * between orders loses neither. Both writes first read the order again and stop if a colleague's
 * words turned up meanwhile. After a successful write the fresh order is passed to showReportOrder
 * and the typed state is brought in line with it. The helpers at the top turn intake answers into
 * labels and topics.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { ReportOrder } from '@/contract/consults';
import type { IntakeAnswerItem } from '@/contract/intake';
import { platformTime } from '@/core/clock/platformTime';
import { useCommunity } from '@/core/communities/useCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { allReportOrdersQuery, reportOrderQuery } from '@/core/queries/consults';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Note } from '@/kit/cards/Note';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { ToolChips } from '@/kit/choices/ToolChips';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { StandsNow } from '@/kit/forms/StandsNow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';

import { plainAnswer, questionIn } from '../cards/answerWords';
import { IntakeAnswersCard } from '../cards/IntakeAnswersCard';
import { useIntakeAnswer } from '../cards/useIntakeAnswer';
import { type AnswerInWriting, othersWords, waiting, writtenIn } from './answerInWriting';
import { buyerName, hoursLeft } from './OrderRow';
import { deliverReport, saveReportDraft, showReportOrder } from './reportCalls';
import { useShownOrder } from './useShownOrder';

/**
 * Counted in characters after trimming; exactly 20 is enough to send. Drafts aren't held to it.
 */
const LEAST = 20;
const LONGEST_TOPIC = 60;

/**
 * An order past its due time, or one for which hoursLeft gives null, reads as 0 hours and never as
 * a negative number.
 */
export const hoursUntil = (dueAt: string, now: number) => Math.max(0, hoursLeft(dueAt, now) ?? 0);

type Items = readonly Pick<IntakeAnswerItem, 'key' | 'value'>[];

/**
 * A missing key and a value that isn't a string both give an empty string, so callers need a
 * single falsy test.
 */
const textOf = (items: Items, key: string) => {
  const value = items.find((item) => item.key === key)?.value;
  return typeof value === 'string' ? value.trim() : '';
};

/** "3-5" becomes years; what people wrote otherwise stays. */
export function ageLabel(items: Items, inYears: (range: string) => string) {
  // "3-5" and "3 – 5" match and go through inYears. "4 and a half" doesn't match and is returned
  // as written, and a blank answer gives null.
  const age = textOf(items, 'child_age');
  return /^\d+\s*[-–]\s*\d+$/.test(age) ? inYears(age) : age || null;
}

/** What some parents tell of the age is a whole story: no answer can go out with that as its topic. */
export const ageTopic = (...asked: Parameters<typeof ageLabel>) => {
  // The limit applies to the finished label, after inYears has added its words. A label of 60
  // characters is kept, one of 61 gives an empty list.
  const age = ageLabel(...asked);
  return age && age.length <= LONGEST_TOPIC ? [age] : [];
};

/** What the member asks; creators who wrote the form themselves have other keys for it. */
export const askedIn = (items: readonly IntakeAnswerItem[]) =>
  textOf(items, 'question') || plainAnswer(questionIn(items));

function without(typed: Record<string, AnswerInWriting>, id: string) {
  // Builds a new object without the id and leaves the old one untouched, as React state requires.
  const { [id]: _sent, ...rest } = typed;
  return rest;
}

interface AnswerQuestionProps {
  communityId: string;
  communityName: string;
  /** The one to begin with. */
  orderId?: string;
}

/** Questions that are answered with words instead of a file. */
export function AnswerQuestion({ communityId, communityName, orderId }: AnswerQuestionProps) {
  const client = useQueryClient();
  const {
    forms,
    nicheA: { consultManage },
    nicheB,
  } = useStrings();
  const words = nicheB.answer;
  // Taken once at mount, so the hours left in the list don't count down while the page stays open.
  const [now] = useState(() => platformTime());
  // All topics are about children.
  const isAboutChildren = useCommunity(communityId).data?.niche === 'parenting_kids';
  const query = useQuery(allReportOrdersQuery(communityId));
  // Each order keeps its own words, also while another one is looked at.
  const [typed, setTyped] = useState<Record<string, AnswerInWriting>>({});
  // The key holds the community id, so words kept for one community don't turn up in another. The
  // tags are not part of what is handed over.
  useKeptForm(`answers.${communityId}`, typed, setTyped);
  const [tagged, setTagged] = useState<Record<string, string[]>>({});
  const orders = waiting(query.data ?? [], typed, orderId);
  const [o, choose] = useShownOrder(
    { all: query.data, waiting: orders, isFetching: query.isFetching },
    orderId,
  );
  // The last entry in the list of changes is the one shown as the member's wish.
  const wish = o?.changes?.at(-1)?.note;
  // Before anything is typed, the answer is derived from the order itself. Its opened field
  // records the version the writer started from, which readAgain passes on for the comparison with
  // the fresh one.
  const answer = o && (typed[o.id] ?? { text: writtenIn(o), opened: o });
  const text = answer?.text ?? '';
  const tags = o ? (tagged[o.id] ?? []) : [];
  // Compares text and not mere presence in typed: an order whose words were changed and then
  // changed back doesn't count as unsaved.
  const unsaved = orders.filter((each) => (typed[each.id]?.text ?? writtenIn(each)) !== writtenIn(each));
  // Unticking the last tag leaves an empty array, whose length of 0 takes the order out again.
  const picked = orders.filter(({ id }) => tagged[id]?.length);
  useLeaveGuard([unsaved.map(({ id }) => [id, typed[id]?.text]), picked.map(({ id }) => [id, tagged[id]])]);
  const fail = (error: Error) => void showToast(error, { tone: 'failed' });
  // The order of the spreads matters. The passed answer fills in what state lacks on the first
  // keystroke, current state overrides it, and the named changes win. If "A" is being saved and
  // the writer has reached "AB" meanwhile, setting tried to "A" leaves the text at "AB".
  const change = (mine: AnswerInWriting, changed: Partial<AnswerInWriting>) =>
    setTyped((all) => ({ ...all, [mine.opened.id]: { ...mine, ...all[mine.opened.id], ...changed } }));

  /** The order as it stands. Null where a colleague has written, too: their words are shown first. */
  async function readAgain(mine: AnswerInWriting) {
    const { id } = mine.opened;
    // With staleTime 0 the cached copy is never good enough. A cached order would hide what a
    // colleague has written since.
    const order = await client.fetchQuery({ ...reportOrderQuery(communityId, id), staleTime: 0 });
    const others = othersWords(order, mine);
    // Without a conflict the text about to go out is remembered as tried. With one, the
    // colleague's words are stored as seen and shown below the input, while the writer's own text
    // stays.
    change(mine, others === null ? { tried: mine.text } : { seen: others });
    if (others === null) return order;
    showReportOrder(client, communityId, order);
    showToast(forms.changedMeanwhile, { tone: 'care' });
    return null;
  }
  // On a conflict readAgain gives null, the && stops there and nothing is saved. The mutation
  // still counts as a success, with null as its result.
  const keep = useMutation({
    mutationFn: async (mine: AnswerInWriting) =>
      (await readAgain(mine)) && saveReportDraft(communityId, mine.opened.id, mine.text),
    onSuccess(order, { text: kept }) {
      // Null means a conflict that readAgain has already reported. Otherwise text typed during the
      // save is kept, and the saved order becomes the new version to compare with.
      if (!order) return;
      // What is typed from now on goes on from here.
      setTyped((all) => ({ ...all, [order.id]: { text: all[order.id]?.text ?? kept, opened: order } }));
      showReportOrder(client, communityId, order);
      showToast(words.draftSaved, { icon: 'check' });
    },
    onError: fail,
  });
  // Text and topics travel as variables, so a send works with what was on screen at the press,
  // even if another order is chosen meanwhile.
  const send = useMutation({
    async mutationFn({ mine, topics }: { mine: AnswerInWriting; topics: string[] }) {
      const order = await readAgain(mine);
      // Trimmed before the comparison because the trimmed text is what gets delivered. Untrimmed,
      // a repeated send with a trailing space wouldn't recognise its own earlier delivery.
      const feedback = mine.text.trim();
      // It had arrived, though its answer was lost.
      if (!order || (order.status === 'delivered' && order.feedback === feedback)) return order;
      return deliverReport(communityId, order.id, {
        feedback,
        ...(topics.length > 0 && { tags: topics }),
      });
    },
    onSuccess(order) {
      if (!order) return;
      // Drops the typed entry, so the sent text no longer stands as words in progress for this
      // order.
      setTyped((all) => without(all, order.id));
      showReportOrder(client, communityId, order);
      showToast(words.sent, { icon: 'check', tone: 'done' });
    },
    onError: fail,
  });
  // Trimming keeps spaces from counting: thirty blanks are still too short.
  const isShort = text.trim().length < LEAST;
  const bar = answer ? (
    <ActionBar>
      <ButtonRow>
        <Button
          variant="secondary"
          title={words.saveDraft}
          loading={keep.isPending}
          onPress={() => keep.mutate(answer)}
        />
        <Button
          title={words.send}
          loading={send.isPending}
          whyNot={isShort ? words.tooShort : undefined}
          onPress={() => send.mutate({ mine: answer, topics: tags })}
        />
      </ButtonRow>
    </ActionBar>
  ) : null;
  // The input is keyed by order id, so choosing another order mounts a new one instead of carrying
  // over cursor and focus.
  return (
    <ManagePage communityId={communityId} title={words.title} subtitle={communityName} footer={bar}>
      {o && answer ? (
        <Stack>
          <SectionLabel first text={words.pick} count={orders.length} />
          <ChooseOne>
            {orders.map((each) => (
              <QuestionOption
                key={each.id}
                communityId={communityId}
                o={each}
                now={now}
                on={each.id === o.id}
                onPress={() => choose(each.id)}
              />
            ))}
          </ChooseOne>
          {/* Two orders may read alike above: this names whose words these are, and what they asked. */}
          <SectionLabel text={consultManage.write.answers(buyerName(o))} />
          <IntakeAnswersCard
            communityId={communityId}
            answerId={o.intakeAnswerId ?? ''}
            askedBy={buyerName(o)}
          />
          {wish ? <Note kitIcon="edit" tone="gold" title={consultManage.write.change} text={wish} /> : null}
          <FormCard>
            <RowInput
              multiline
              key={o.id}
              label={words.yourAnswer}
              value={text}
              onChangeText={(value) => change(answer, { text: value })}
              maxLength={20_000}
              style={{ minHeight: 180 }}
            />
            <StandsNow text={answer.seen} />
            {isAboutChildren ? (
              <FormRow label={words.tags} hint={words.hint}>
                <TagPicker
                  communityId={communityId}
                  o={o}
                  tags={tags}
                  onChange={(next) => setTagged((all) => ({ ...all, [o.id]: next }))}
                />
              </FormRow>
            ) : null}
          </FormCard>
        </Stack>
      ) : (
        <ListState
          query={query}
          empty={<EmptyState icon="message-circle" title={words.none} body={words.noneBody} />}
        />
      )}
    </ManagePage>
  );
}

interface QuestionOptionProps {
  communityId: string;
  o: ReportOrder;
  now: number;
  on: boolean;
  onPress: () => void;
}

function QuestionOption({ communityId, o, now, on, onPress }: QuestionOptionProps) {
  const words = useStrings().nicheB.answer;
  // An empty list until the intake answer is there; the option then shows the report type's title
  // in place of the question.
  const items = useIntakeAnswer(communityId, o.intakeAnswerId ?? '').data?.items ?? [];
  // Undefined without a due date. The filter in the meta drops it, so an age alone stands without
  // a trailing dot.
  const due = o.dueAt && words.dueIn(hoursUntil(o.dueAt, now));
  return (
    <Option
      title={askedIn(items) || o.reportType.title}
      meta={[ageLabel(items, words.ageYears), due].filter(Boolean).join(' · ')}
      on={on}
      onPress={onPress}
    />
  );
}

interface TagPickerProps extends Pick<QuestionOptionProps, 'communityId' | 'o'> {
  tags: readonly string[];
  onChange: (tags: string[]) => void;
}

function TagPicker({ communityId, o, tags, onChange }: TagPickerProps) {
  const words = useStrings().nicheB.answer;
  const items = useIntakeAnswer(communityId, o.intakeAnswerId ?? '').data?.items ?? [];
  // The member's own age label comes first, followed by the fixed topics. The Set removes a topic
  // that equals the age, which matters because the label is also the chip's key.
  const labels = [...new Set([...ageTopic(items, words.ageYears), ...words.topics])];
  return (
    <ToolChips
      options={labels.map((label) => ({ key: label, label, tick: true }))}
      isOn={(label) => tags.includes(label)}
      onPick={(label) =>
        onChange(tags.includes(label) ? tags.filter((each) => each !== label) : [...tags, label])
      }
    />
  );
}
