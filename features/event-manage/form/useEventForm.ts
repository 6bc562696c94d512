/*
 * Holds the state of the event form, for a new event as well as a stored one, and takes it through
 * its steps to a draft or to publishing. Each render checks the typed values anew, and errors show
 * once their field was touched or a save was refused. A save sends the values along with those
 * they began from. Afterwards the page either leaves for the event or stays open with what was
 * saved as its new beginning.
 */
import { useRouter } from 'expo-router';
import { useEffect, useRef, useState } from 'react';

import type { Event } from '@/contract/event';
import { platformTime } from '@/core/clock/platformTime';
import { shortDate } from '@/core/format/shortDate';
import { useMine } from '@/core/communities/useMine';
import { indiaFieldTime } from '@/core/format/indiaField';
import { useStrings } from '@/core/locale/useStrings';
import { onTopOf } from '@/core/writes/onTopOf';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { showPublished } from '@/features/share/published/showPublished';
import { showDraftSaved } from '@/features/studio/saveNotes';
import { useAskToVerify } from '@/features/selling/sellGate';
import { showToast } from '@/kit/dialogs/showToast';
import { useFieldSetter } from '@/kit/forms/useFieldSetter';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { toHref } from '@/shell/toHref';

import { type FieldKey, shownFields } from '../fields/showsField';
import { asEvent } from '../kit-class/asEvent';
import { manageEventHref, manageEventsHref } from '../manageHrefs';
import { withNewKeys } from '../tiers/tierDrafts';
import type { EventSave, SavedEvent } from './createEventSaver';
import { type Checked, eventProblems, SECTION_OF, type SectionName, soldOf } from './eventProblems';
import { type EventValues, storedKind, textsOf } from './eventValues';
import { useEventSave } from './useEventSave';

const FIRST_STEP: Checked[] = ['title', 'starts', 'ends', 'meeting', 'cover'];
/**
 * showProblems hands on the sections in this order, so the first step's come first.
 */
const ALL: Checked[] = [...FIRST_STEP, 'seats', 'tiers', 'deposit', 'instalments'];
const OPTIONAL: FieldKey[] = [
  'parentStays',
  'questions',
  'recording',
  'tripPlan',
  'fitnessLevel',
  'studentPass',
];

export interface OpenedForm {
  communityId: string;
  /** The event that is edited. */
  event: Event | null;
  /**
   * Runs once, on the first render: a later change of the event does not refill the form.
   */
  initial: () => EventValues;
  /** Under which a new one outlasts an app that the phone ends. */
  keptAs?: string;
}

export function useEventForm({ communityId, event, initial, keptAs }: OpenedForm) {
  const router = useRouter();
  const strings = useStrings();
  const askToVerify = useAskToVerify(communityId);
  const { forms, eventForm: words } = strings;
  const community = useMine(communityId);
  const niche = community?.niche ?? null;
  const [values, setValues] = useState(initial);
  const set = useFieldSetter(setValues);
  const [step, setStep] = useState(1);
  const [touched, setTouched] = useState<Checked[]>([]);
  const [uploading, setUploading] = useState(false);
  // A new list each time: asking again scrolls again.
  const [sought, setSought] = useState<SectionName[]>([]);
  const [timesMoreOpened, setTimesMoreOpened] = useState(0);
  const { save, ...saved } = useEventSave(communityId, event);
  const { stored } = saved;
  // What the typed values are compared with. It goes along with each save, is kept next to the
  // values, and moves up to them when the page stays open after a save.
  const [over, setOver] = useState(values);
  const isOut = !!stored && stored.status !== 'draft';
  // Once the event is stored, its own id takes over from keptAs as the key.
  useKeptForm(stored ? `event.${stored.id}` : keptAs, { values, picks: saved.picks, over }, (kept) => {
    // Of what is out, only words come back: seats may have gone, and the day may have moved since.
    const typed = isOut ? { ...kept.over, ...textsOf(kept.values) } : kept.values;
    // For an event that is out, typed differs from kept.over in its texts alone, so the other
    // fields stay as they were just opened.
    const began = onTopOf(values, { opened: kept.over, typed });
    setValues(isOut ? began : { ...began, tiers: withNewKeys(began.tiers) });
    setOver(kept.over);
    saved.setPicks(kept.picks);
  });
  // A save can end after the page is gone; afterSave then must not navigate or show anything.
  const isOpen = useRef(true);
  useEffect(() => {
    // React may run the cleanup and then the effect again in development. Without this line the
    // ref would stay false.
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);

  const isKitClass = values.kind === 'kit_class';
  const toSave = isKitClass ? asEvent(values, strings) : values;
  const problems = eventProblems(toSave, { opened: event, uploading }, strings);
  const fails = (...fields: Checked[]) => fields.some((field) => problems[field]);
  // A count and not a flag, so that a second call is a change as well.
  const openMore = () => setTimesMoreOpened((times) => times + 1);

  function goTo(wanted: number, sections: SectionName[] = []) {
    setStep(wanted);
    setSought(sections);
  }

  function showProblems(onStep: number) {
    setTouched(ALL);
    if (fails('instalments')) openMore();
    goTo(
      onStep,
      ALL.filter((field) => problems[field]).map((field) => SECTION_OF[field]),
    );
  }

  // A draft needs a title, a start and an end, and no upload under way. True means refused, and
  // whoever typed has been told why.
  function refusesDraft() {
    const isShort = fails('title', 'starts', 'ends');
    if (isShort || uploading)
      showToast(isShort ? forms.event.needToSave : words.problems.uploading, { icon: 'info' });
    if (isShort) showProblems(isKitClass ? 2 : 1);
    return isShort || uploading;
  }

  // Rejects instead of returning, so that the guard does not take a refused draft for a saved one.
  // While a save runs, refusesDraft is not asked and shows no toast.
  const keepDraft = () =>
    saved.saving || refusesDraft()
      ? Promise.reject(new Error('The draft is not saved'))
      : save('draft', toSave, over);
  const guard = useLeaveGuard([values, saved.picks], {
    onSaveDraft: event ? undefined : keepDraft,
  });

  function afterSave(mode: EventSave['mode'], { event: { id, status, hostGroupId }, held }: SavedEvent) {
    if (!isOpen.current) return;
    // An edited event always leaves the page, a new one only when it was published with no price
    // held back. A new draft stays open here.
    if (event || (mode === 'publish' && !held)) {
      // Has to come before the navigation, or the guard could ask about unsaved changes.
      guard.release();
      router.dismissTo(toHref(manageEventHref(communityId, id)));
      if (held) showDraftSaved(forms, undefined, true);
      else if (!event && status === 'published') showPublished({ slug: 'event', id, groupId: hostGroupId });
      return;
    }
    // The groups that were picked are part of the event by now.
    guard.rebase([values, []]);
    setOver(values);
    if (mode === 'draft')
      showDraftSaved(forms, () => router.replace(toHref(manageEventsHref(communityId))), held);
    else askToVerify({ saved: true, priceKept: true });
  }

  const finishing = useMutation({
    mutationFn: async (mode: EventSave['mode']) => afterSave(mode, await save(mode, toSave, over)),
  });
  // A second tap during a save does nothing.
  const finish = (mode: EventSave['mode']) => saved.saving || finishing.mutate(mode);

  /** The next event, made out of the last one, would let all its guests in for free. */
  function askWhetherMoved(guests: number) {
    const { title, body, move } = words.over;
    showAlert(title, body(guests, shortDate(values.starts.slice(0, 10))), [
      { text: strings.leaveForm.keep, style: 'cancel' },
      { text: move, onPress: () => finish('publish') },
    ]);
  }

  const change = (some: Partial<EventValues>) => setValues((now) => ({ ...now, ...some }));
  return {
    ...saved,
    communityId,
    niche,
    event,
    values,
    change,
    set,
    shown: shownFields(OPTIONAL, { niche, eventKind: storedKind(values.kind), kids: event?.parentMustStay }),
    touch: (field: Checked) => setTouched((now) => (now.includes(field) ? now : [...now, field])),
    errorOf: (field: Checked) => (touched.includes(field) ? problems[field] : null),
    setUploading,
    sought,
    timesMoreOpened,
    openMore,
    step,
    steps: event ? 1 : isKitClass ? 3 : 2,
    /** Lets the page go without asking about what is unsaved. */
    release: guard.release,
    goBack: () => goTo(step - 1),
    goNext() {
      // The steps of a kit class ask for other fields, so it moves on unchecked; trySave checks it
      // all at the end.
      if (!isKitClass && fails(...FIRST_STEP)) return showProblems(1);
      // What comes next has not been seen yet, and must not begin in red.
      setTouched([]);
      return goTo(step + 1);
    },
    saveDraft() {
      if (!refusesDraft()) finish('draft');
    },
    trySave() {
      if (!fails(...ALL)) {
        // Only an event that is over counts its guests: with 12 sold and a start still ahead, the
        // question comes first. With none sold, or a start that is past or unreadable, it
        // publishes at once.
        const guests = event?.status === 'completed' ? soldOf(event.tiers) : 0;
        const isAhead = Date.parse(indiaFieldTime(values.starts) ?? '') > platformTime();
        return guests > 0 && isAhead ? askWhetherMoved(guests) : finish('publish');
      }
      // An edited event has one step, so its problems are on step 1. For a new kit class, missing
      // seats lead to step 2 and a missing cover to step 1.
      const isOnFirst = isKitClass ? fails('meeting', 'tiers', 'cover') : fails(...FIRST_STEP);
      return showProblems(event || isOnFirst ? 1 : 2);
    },
  };
}

export type EventEditing = ReturnType<typeof useEventForm>;

export interface FormPart {
  form: EventEditing;
}
