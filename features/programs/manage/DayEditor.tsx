/*
 * Edits one day of a program as local drafts: its texts, an ordered list of items and a few
 * switches. Beside the drafts stand the values the day was opened with, and at save time those
 * read afresh. A save lays the typed changes over the fresh day, sends the result and folds the
 * answer back into the drafts, so typing can go on meanwhile. Going back or to a neighbouring day
 * saves first where that is possible, and otherwise leaves the question to the guard. Item cards
 * hold no draft; they report partial changes upward.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ProgramDetail, ProgramKind } from '@/contract/programs';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { manageProductsQuery } from '@/core/queries/market';
import { invalidatePrograms, programQuery } from '@/core/queries/programReads';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { pickFromLibrary } from '@/device/pictures/pickMedia';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { showToast } from '@/kit/dialogs/showToast';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { MoreOptions } from '@/kit/forms/MoreOptions';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { PickRow } from '@/kit/rows/PickRow';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList } from '@/kit/sheet/SheetList';
import { startUpload } from '@/media/uploads/startUpload';
import { failedUploadText } from '@/media/uploads/uploadErrors';
import { toHref } from '@/shell/toHref';
import { useRouterHere } from '@/shell/useRouterHere';

import { useIsRoutine, useProgramWords } from '../frame/wording';
import {
  beganOnDay,
  dayOnTopOf,
  type DayTyping,
  hasOwnWords,
  itemsAfterSave,
  textsOfDay,
  typedTexts,
  valuesOfDay,
} from './dayDraft';
import { copyOf, draftOfItem, type ItemDraft, newItem, wholeAbove0 } from './itemDraft';
import { swapsIn } from './planLines';
import { saveDay } from './programCalls';
import { SwapsField } from './SwapsField';

interface DayEditorProps {
  communityId: string;
  program: ProgramDetail;
  day: number;
}

/** Where an editor goes once its day is saved: to another day, or out. */
type GoTo = number | 'stay' | 'back';

/** What members do on one day. */
export function DayEditor({ communityId, program, day }: DayEditorProps) {
  const router = useRouterHere();
  const client = useQueryClient();
  const { programs, forms, formsLayout, common } = useStrings();
  const words = programs.day;
  const isRoutine = useIsRoutine(program.kind);
  const { item: itemWord } = useProgramWords(program.kind);
  // Days count from 1 and the list from 0, so day 1 is dayList[0]. A day that is not there gives
  // undefined, hence the fallbacks below.
  const stored = program.dayList[day - 1];
  const [title, setTitle] = useState(stored?.title ?? '');
  const [tip, setTip] = useState(stored?.tip ?? '');
  // Read at the first render only: a later read of the program does not touch what is being typed.
  const [items, setItems] = useState(() => stored?.items.map(draftOfItem) ?? []);
  // The base that typed changes are measured against. It moves on after a save, and goes back to
  // an older one when a kept draft returns.
  const [opened, setOpened] = useState(() => valuesOfDay(stored));
  // Made once per mounted editor, so the same function serves each save.
  const [othersFirst] = useState(() => createOthersFirst());
  const [free, setFree] = useState(stored?.freePreview ?? false);
  const [everyDay, setEveryDay] = useState(false);
  const [isCopying, setCopying] = useState(false);
  // A fingerprint of the drafts, compared as a string. Upload progress and ids are left out, since
  // neither is something the coach typed: a percentage that moves or an id that the server gave
  // must not make the day look changed. Both switches are in, so flipping one counts as a change.
  const written = (typed: Pick<DayTyping, 'title' | 'tip' | 'items'>) => {
    const contents = typed.items.map(({ uploading: _uploading, id: _id, ...item }) => item);
    return JSON.stringify([typed.title, typed.tip, contents, free, everyDay]);
  };
  const now = written({ title, tip, items });
  /** What came back after the app was ended: whoever only looks at the day does not save it. */
  const [cameBack, setCameBack] = useState<string>();
  const uploads = items.some(({ uploading }) => uploading);
  // Uploads are passed separately because the fingerprint leaves them out; without this, one could
  // leave in the middle of a clip unasked.
  const guard = useLeaveGuard(now, { unsaved: uploads });
  // Progress is not kept: an item restored at 0.4 would block Save and its clip button, with no
  // upload running to end it.
  const typedItems = items.map(({ uploading: _uploading, ...item }) => item);
  // The opened values travel along as over, so a draft that returns is still measured against the
  // day it was typed on.
  const unsaved = guard.dirty ? { title, tip, items: typedItems, over: opened } : null;
  useKeptForm(`day.${program.id}.${day}`, { unsaved }, (kept) => {
    // The day may have been written into since.
    const began = kept.unsaved && beganOnDay(opened, kept.unsaved);
    // With nothing to go on with, the fields keep the stored day.
    if (!began) return;
    setTitle(began.title);
    setTip(began.tip);
    setItems(began.items);
    setOpened(began.over);
    setCameBack(written(began));
  });
  // Holds for an empty list too, so a day without items can be saved.
  const isNamed = items.every((item) => item.title.trim());
  const page = `/community/${communityId}/programs/${program.id}`;
  // Finds the item by key in the newest list, not by position: progress of an upload arrives
  // later, when items may have been moved. If the item has been removed, nothing changes.
  const edit = (key: string, change: Partial<ItemDraft>) =>
    setItems((all) => all.map((item) => (item.key === key ? { ...item, ...change } : item)));

  const save = useMutation({
    async mutationFn(_goTo: GoTo) {
      // A staleTime of 0 passes over the cached program, which may be older than a colleague's
      // last save.
      const fresh = await client.fetchQuery({ ...programQuery(communityId, program.id), staleTime: 0 });
      const typed = { title: title.trim(), tip: tip.trim(), items };
      const stands = valuesOfDay(fresh.dayList[day - 1]);
      othersFirst(textsOfDay(stands), { opened: textsOfDay(opened), typed: typedTexts(typed, stands) });
      // Three versions meet here: the day as it stands now, as it was opened, and as typed.
      // Sending the drafts alone would overwrite what others have saved in between.
      const whole = dayOnTopOf(stands, opened, typed);
      // Empty texts are sent as null. Spreading false adds no key, so applyToAll goes along only
      // for a routine with its switch on, and freePreview only when it differs from the stored
      // day.
      const saved = await saveDay({ communityId, programId: program.id }, day, {
        title: whole.title || null,
        tip: whole.tip || null,
        items: whole.items,
        ...(isRoutine && everyDay && { applyToAll: true }),
        ...(free !== (stored?.freePreview ?? false) && { freePreview: free }),
      });
      // Pairs each name with the saved id at the same place, the first with saved.items[0], which
      // relies on the answer keeping the order sent. The fingerprint in sent is the one from the
      // start of the save, for telling later whether typing went on.
      return {
        saved,
        ids: new Map(whole.names.map((name, at) => [name, saved.items[at]?.id])),
        sent: now,
        typed,
      };
    },
    onSuccess({ saved, ids, sent, typed }, goTo) {
      void invalidatePrograms(client, communityId);
      // The next save is measured against what was just stored, no longer against the day as first
      // opened.
      setOpened(valuesOfDay(saved));
      // What a colleague has written or taken out meanwhile shows here, too.
      setTitle((text) => (text.trim() === typed.title ? (saved.title ?? '') : text));
      // Compared trimmed, as it was sent: after "Drink water" was saved, a field with "Drink water
      // " takes the saved text, while "Drink water first" was typed meanwhile and stays.
      setTip((text) => (text.trim() === typed.tip ? (saved.tip ?? '') : text));
      setItems((all) => itemsAfterSave(all, { sent: typed.items, saved: saved.items, ids }));
      // What was typed meanwhile is still to be saved.
      if (sent === now) guard.rebase();
      if (goTo !== 'stay') {
        // Released before navigating, so that the guard does not hold up the way out.
        guard.release();
        return out(goTo);
      }
      return showToast(isRoutine && everyDay ? programs.savedEveryDay(program.days) : programs.saved, {
        icon: 'check',
        tone: 'done',
      });
    },
    // A retry goes through submit with the same destination, so the names and the question about
    // replacing are checked again.
    onError: (error, goTo) => reportSaveFailure(error, forms, () => submit(goTo)),
  });
  // Replaces the page instead of adding one, so stepping through several days leaves a single
  // editor in the history and back leads out at once. Without a history, as after opening a link,
  // the program's page takes its place.
  function out(goTo: number | 'back') {
    if (goTo !== 'back') router.replace(toHref(`${page}/edit/${goTo}`));
    else if (router.canGoBack()) router.back();
    else router.replace(toHref(page));
  }
  // The one way to a save, from the button, from leaving and from a retry. It stops at an unnamed
  // item, and asks first when writing to every day would replace words that another day has of its
  // own.
  function submit(goTo: GoTo) {
    if (!isNamed) return showToast(programs.dayNeedsName, { icon: 'info' });
    const replaces = isRoutine && everyDay && program.dayList.some((each) => hasOwnWords(each, stored));
    if (!replaces) return save.mutate(goTo);
    return confirmAction({
      title: programs.planForm.replaceDays,
      message: programs.planForm.replaceDaysBody,
      confirmLabel: words.replace,
      cancelLabel: common.cancel,
      onConfirm: () => save.mutate(goTo),
    });
  }
  /** Saves this day first. What cannot be saved yet is lost only once that was asked. */
  function leaveTo(goTo: number | 'back') {
    // It is on its way out.
    if (save.isPending && save.variables !== 'stay') return undefined;
    // Saved unasked only if something changed, every item has a name, and no clip or save is under
    // way. A draft that came back and was not touched since equals cameBack and is not saved
    // either. In the other cases the guard decides, and out runs once it lets go.
    const canSave = guard.dirty && now !== cameBack && isNamed && !uploads && !save.isPending;
    return canSave ? submit(goTo) : guard.leave(() => out(goTo));
  }

  // Runs twice when items would be replaced: the first call only asks, and the confirmation calls
  // again with replaces set. An empty list needs no question.
  function copyFrom(number: number, replaces = false) {
    setCopying(false);
    const from = program.dayList[number - 1];
    if (items.length > 0 && !replaces)
      return confirmAction({
        title: words.replaceTitle,
        confirmLabel: words.replace,
        cancelLabel: common.cancel,
        onConfirm: () => copyFrom(number, true),
      });
    if (!from?.itemCount) return showToast(programs.copyEmpty, { icon: 'info' });
    setTitle(from.title ?? '');
    setTip(from.tip ?? '');
    return setItems(from.items.map(copyOf));
  }
  // Takes the item out, then puts it in at its new place: in [A, B, C], move(2, -1) leaves [A, B]
  // and then gives [A, C, B]. The target must lie within the list, which holds because the first
  // card gets no onUp and the last no onDown.
  const move = (at: number, by: number) =>
    setItems((all) => all.toSpliced(at, 1).toSpliced(at + by, 0, all[at]!));
  // Days that can be copied from, as they are stored: this day and empty ones are left out.
  const others = program.dayList.filter((each) => each.day !== day && each.itemCount > 0);
  return (
    <ManagePage
      communityId={communityId}
      title={programs.dayOf(day, program.days)}
      subtitle={program.title}
      onBack={() => leaveTo('back')}
      footer={
        <ActionBar>
          <Button
            title={words.save}
            loading={save.isPending}
            whyNot={uploads && words.waitClip}
            onPress={() => submit('stay')}
          />
        </ActionBar>
      }
    >
      <Stack>
        <ButtonRow>
          <Button
            variant="secondary"
            title={words.before}
            disabled={day === 1 || save.isPending}
            onPress={() => leaveTo(day - 1)}
          />
          <Button
            variant="secondary"
            title={words.next}
            disabled={day === program.days || save.isPending}
            onPress={() => leaveTo(day + 1)}
          />
        </ButtonRow>
        <FormCard>
          <FormRow optional label={words.title}>
            <RowInput
              aria-label={words.title}
              placeholder={program.kind === 'meal' ? undefined : words.titlePh}
              value={title}
              onChangeText={setTitle}
              maxLength={80}
            />
          </FormRow>
          <FormRow optional label={words.tip}>
            <RowInput multiline aria-label={words.tip} value={tip} onChangeText={setTip} maxLength={500} />
          </FormRow>
        </FormCard>
        <SectionLabel
          text={words.items}
          {...(others.length > 0 && { action: words.copy, onAction: () => setCopying(true) })}
        />
        {items.map((item, at) => (
          <ItemCard
            key={item.key}
            communityId={communityId}
            kind={program.kind}
            item={item}
            head={words.item(itemWord, at + 1)}
            onChange={(change) => edit(item.key, change)}
            onRemove={() => setItems((all) => all.filter(({ key }) => key !== item.key))}
            onUp={at > 0 ? () => move(at, -1) : undefined}
            onDown={at < items.length - 1 ? () => move(at, 1) : undefined}
          />
        ))}
        <Button
          variant="secondary"
          kitIcon="plus"
          title={words.add(itemWord)}
          onPress={() => setItems((all) => [...all, newItem()])}
        />
        <MoreOptions title={formsLayout.moreOptions} initiallyOpen={isRoutine}>
          <SwitchFormRow label={words.free} value={words.freeMeta} on={free} onToggle={setFree} />
          {isRoutine ? (
            <SwitchFormRow
              label={words.everyDay}
              value={words.everyDayMeta}
              on={everyDay}
              onToggle={setEveryDay}
            />
          ) : null}
        </MoreOptions>
      </Stack>
      <Sheet open={isCopying} title={words.copy} onClose={() => setCopying(false)}>
        <SheetList
          items={others.map((each) => ({
            key: String(each.day),
            label: programs.dayTitle(each.day, each.title),
            meta: each.items.map((item) => item.title).join(', '),
            onPress: () => copyFrom(each.day),
          }))}
        />
      </Sheet>
    </ManagePage>
  );
}

interface ItemCardProps {
  communityId: string;
  kind: ProgramKind;
  item: ItemDraft;
  head: string;
  /**
   * Carries only the fields that changed; the editor lays them over the item.
   */
  onChange: (change: Partial<ItemDraft>) => void;
  onRemove: () => void;
  /**
   * Left out for the first item, as onDown is for the last; the button is then not drawn.
   */
  onUp?: () => void;
  onDown?: () => void;
}

/**
 * Shows what the kind needs most in front and puts the rest under more options: for a meal the
 * amount and the alternatives come first and sets and reps are tucked away, for other kinds sets
 * and reps come first and the amount is tucked away.
 */
function ItemCard({ communityId, kind, item, head, onChange, onRemove, onUp, onDown }: ItemCardProps) {
  const { programs, formsLayout } = useStrings();
  const words = programs.day;
  const { title, detail, note, mediaId, sets, reps, seconds, part, uploading } = item;
  const isMeal = kind === 'meal';

  // Uploads a film while the coach goes on editing. The item's uploading fraction serves as the
  // sign of a running upload for the button here and for Save in the editor, so it has to be
  // cleared on success and on failure alike.
  async function pickClip() {
    const [film] = await pickFromLibrary({ kinds: ['video'], most: 1, quality: 0.8, namedAfter: 'demo.mp4' });
    if (!film) return;
    // Not 0, which would read as no upload at all and leave both buttons open.
    onChange({ uploading: 0.01 });
    try {
      // 30 of 120 bytes give 0.25, shown as 25. The floor of 0.01 keeps the sign up at the very
      // start, and an unknown total stands at one half.
      const { done } = startUpload(film, 'program', (sent, total) =>
        onChange({ uploading: total ? Math.max(0.01, sent / total) : 0.5 }),
      );
      // The id and the end of the upload arrive in one change, so Save never opens between them
      // with the new clip still missing.
      onChange({ mediaId: await done, uploading: undefined });
    } catch (failure) {
      // mediaId is not touched, so a clip that was there before stays when its replacement fails.
      onChange({ uploading: undefined });
      showAlert(failedUploadText(failure, programs.clipFailed), null, [{ text: programs.ok }]);
    }
  }
  // The name decides which field is reported: typing in the one for 'reps' changes reps alone. No
  // value, like 0, shows as an empty field.
  const number = (label: string, value: number | undefined, name: 'sets' | 'reps' | 'seconds') => (
    <View style={styles.half}>
      <FormRow optional label={label}>
        <RowInput
          aria-label={label}
          keyboardType="number-pad"
          maxLength={4}
          value={value ? String(value) : ''}
          onChangeText={(text) => onChange({ [name]: wholeAbove0(text) })}
        />
      </FormRow>
    </View>
  );
  const counts = (
    <View style={styles.pair}>
      {number(programs.setsField, sets, 'sets')}
      {number(programs.repsField, reps, 'reps')}
    </View>
  );
  const amount = (
    <FormRow optional label={words.detail}>
      <RowInput
        aria-label={words.detail}
        placeholder={isMeal ? programs.planForm.amountPh : words.detailPh}
        value={detail}
        onChangeText={(text) => onChange({ detail: text })}
        maxLength={60}
      />
    </FormRow>
  );
  return (
    <FormCard>
      <FormRow label={head} labelAction={<FieldAction icon={null} title={words.remove} onPress={onRemove} />}>
        <RowInput
          aria-label={words.name}
          value={title}
          onChangeText={(text) => onChange({ title: text })}
          maxLength={120}
        />
      </FormRow>
      {isMeal ? amount : counts}
      {isMeal ? <SwapsRow swaps={item.swaps ?? []} onChange={(swaps) => onChange({ swaps })} /> : null}
      <MoreOptions
        title={formsLayout.moreOptions}
        summary={[!isMeal && detail, note, part].filter(Boolean).join(' · ')}
      >
        {isMeal ? counts : amount}
        <View style={styles.pair}>
          {number(words.seconds, seconds, 'seconds')}
          <View style={styles.half}>
            <FormRow optional label={words.part}>
              <RowInput
                aria-label={words.part}
                placeholder={words.partPh}
                value={part ?? ''}
                onChangeText={(text) => onChange({ part: text })}
                maxLength={30}
              />
            </FormRow>
          </View>
        </View>
        <ProductRow communityId={communityId} item={item} onChange={onChange} />
        <FormRow optional label={words.note}>
          <RowInput
            multiline
            aria-label={words.note}
            placeholder={isMeal ? undefined : words.notePh}
            value={note}
            onChangeText={(text) => onChange({ note: text })}
            maxLength={300}
          />
        </FormRow>
        <ButtonRow>
          <Button
            variant="secondary"
            kitIcon="play"
            title={
              uploading
                ? words.uploading(Math.round(uploading * 100))
                : mediaId
                  ? words.clipChange
                  : words.clipAdd
            }
            disabled={Boolean(uploading)}
            onPress={() => void pickClip()}
          />
          {mediaId && !uploading ? (
            <Button
              variant="quiet"
              title={words.clipRemove}
              onPress={() => onChange({ mediaId: undefined })}
            />
          ) : null}
        </ButtonRow>
        {onUp || onDown ? (
          <ButtonRow>
            {onUp ? <Button variant="quiet" icon="arrow-up" title={words.up} onPress={onUp} /> : null}
            {onDown ? <Button variant="quiet" icon="arrow-down" title={words.down} onPress={onDown} /> : null}
          </ButtonRow>
        ) : null}
      </MoreOptions>
    </FormCard>
  );
}

interface SwapsRowProps {
  swaps: readonly string[];
  onChange: (swaps: string[] | undefined) => void;
}

/**
 * The list in the item is what counts; typed only remembers how it was spelled. With ["Upma"]
 * stored, "Upma," still reads as that list and stays in the field with its comma. Once the list
 * changes from outside, as after a save, the two differ and the joined list is shown.
 */
function SwapsRow({ swaps, onChange }: SwapsRowProps) {
  const [typed, setTyped] = useState('');
  const stands = swaps.join(', ');
  return (
    <SwapsField
      // What was typed stays while it means the same: "Idli," is on its way to a second one.
      value={swapsIn(typed).join(', ') === stands ? typed : stands}
      onChange={(text) => {
        setTyped(text);
        const now = swapsIn(text);
        // A cleared field reports undefined, not an empty list.
        onChange(now.length > 0 ? now : undefined);
      }}
    />
  );
}

/** Something of the community's shop that belongs to this item. */
function ProductRow({
  communityId,
  item,
  onChange,
}: Pick<ItemCardProps, 'communityId' | 'item' | 'onChange'>) {
  const { day: words, settings } = useStrings().programs;
  const products = useQuery(manageProductsQuery(communityId)).data?.products ?? [];
  // Empty strings stand for no choice, matching the key of the "none" option.
  const { productId = '', productName = '' } = item;
  const known = products.map(({ id, name }) => ({ key: id, label: name }));
  // Also true while the shop's products are still loading. The chosen one is then offered under
  // the name kept in the item, so the row can show it either way.
  const isGone = productId && !known.some(({ key }) => key === productId);
  // With nothing to choose and nothing chosen, the row is left out.
  if (known.length === 0 && !productId) return null;
  return (
    <PickRow
      label={words.product}
      value={productId}
      options={[
        { key: '', label: settings.productNone },
        ...(isGone ? [{ key: productId, label: productName }] : []),
        ...known,
      ]}
      onPick={(key) =>
        onChange({
          productId: key || undefined,
          productName: known.find((product) => product.key === key)?.label ?? (key ? productName : undefined),
        })
      }
    />
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 12 },
  half: { flex: 1, minWidth: 0 },
});
