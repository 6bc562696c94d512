/*
 * Edits the questions of one owner, such as a product, and saves them as a form. The outer screen
 * waits for the owner's form, then hands it to an inner one that keeps title, timing and questions
 * in local state; a sheet changes one question at a time by its place in the list. Saving checks
 * the form, reads the server's version again and lays the edits on top of it, so that a
 * colleague's work in the meantime is taken into account. A form that does not exist yet goes
 * through a create step that first looks for one.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { IntakeField, IntakeForm, IntakeOwnerType, IntakeWhen } from '@/contract/intake';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { intakeByOwnerQuery, intakeKeys } from '@/core/queries/intake';
import { changedFields, onTopOf } from '@/core/writes/onTopOf';
import { says } from '@/core/writes/says';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { createOnce } from '@/features/selling/createOnce';
import { useOpened } from '@/core/writes/useOpened';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { SelectTile } from '@/kit/choices/SelectTile';
import { ToolChips } from '@/kit/choices/ToolChips';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Sheet } from '@/kit/sheet/Sheet';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { usePaneBack } from '@/shell/usePaneBack';
import { useRouterHere } from '@/shell/useRouterHere';

import type { IntakeDraft } from '../answers';
import { AnswerFields } from '../fields/AnswerFields';
import { addPreset, type IntakePresetKind } from '../presets';
import { formProblem, tidyField } from '../questions';
import {
  ManageSell28b2ActionBar as SaveFormBar,
  ManageSell28b2Block4 as AddOrPreview,
  ManageSell28b2Row as QuestionRow,
} from './ManageSell28b2';
import { QuestionSheet } from './QuestionSheet';

/**
 * Holds for both ways of adding: the add button is blocked at 30, and a preset is cut off there.
 * With 28 questions, a preset of five adds its first two.
 */
const MOST_QUESTIONS = 30;
const PRESETS = ['birth', 'goals', 'partner', 'skin', 'style'] satisfies IntakePresetKind[];

interface BuilderProps {
  communityId: string;
  ownerType: IntakeOwnerType;
  ownerId: string;
  ownerName?: string;
  /** It is always asked before paying, or on joining. */
  fixedWhen: boolean;
}

/** Where the questions of one thing are made. */
export function IntakeBuilderScreen(props: BuilderProps) {
  const { communityId, ownerType, ownerId, ownerName } = props;
  const words = useStrings().intake.entry;
  const owned = useOpened(intakeByOwnerQuery(communityId, ownerType, ownerId));
  // The test is on the data and not on the form in it: an owner without questions has loaded too,
  // with a null form, and starts an empty builder.
  if (owned.data) return <BuilderForm {...props} form={owned.data.form} />;
  return (
    <ManagePage communityId={communityId} title={words.title} subtitle={ownerName}>
      <ListState query={owned} skeleton={<SkeletonList count={4} />} />
    </ManagePage>
  );
}

/** Questions are told apart by their keys, also when a colleague has added or moved one meanwhile. */
const contentOf = ({ title, when, fields }: Pick<IntakeForm, 'title' | 'when' | 'fields'>) => ({
  title: title.trim(),
  when,
  fields: fields.map((field) => ({ id: field.key, ...tidyField(field) })),
});

/**
 * Takes off the `id` that contentOf gave each question for matching; the key itself stays and is
 * sent.
 */
const toSend = ({ fields, ...form }: ReturnType<typeof contentOf>) => ({
  ...form,
  fields: fields.map(({ id: _key, ...field }) => field),
});

function BuilderForm(props: BuilderProps & { form: IntakeForm | null }) {
  const { communityId, ownerType, ownerId, ownerName, fixedWhen } = props;
  // Kept as it was when the builder opened, whatever the props bring later. It is the base of the
  // merge: without it, one's own edits could not be told from a colleague's.
  const [form] = useState(props.form);
  const client = useQueryClient();
  const router = useRouterHere();
  const back = usePaneBack();
  const { intake, forms, common, manageTab } = useStrings();
  const words = intake.builder;
  const [title, setTitle] = useState(form?.title ?? ownerName ?? '');
  const [when, setWhen] = useState<IntakeWhen>(form?.when ?? 'before_pay');
  const [fields, setFields] = useState<IntakeField[]>(form?.fields ?? []);
  /** The place of the question in the sheet; its length for a new one. */
  const [open, setOpen] = useState<number | null>(null);
  const [isPreview, setPreview] = useState(false);
  // Answers tried out in the preview live here and are not part of what is saved.
  const [tried, setTried] = useState<IntakeDraft>({});
  const guard = useLeaveGuard([title, when, fields]);
  // Unsaved work is kept for a new form only. An existing one passes no key, as its starting point
  // is what the server holds.
  useKeptForm(form ? undefined : `questions.${ownerType}.${ownerId}`, { title, when, fields }, (kept) => {
    setTitle(kept.title);
    setWhen(kept.when);
    setFields(kept.fields);
  });
  const ownQuery = intakeByOwnerQuery(communityId, ownerType, ownerId);
  // The lookup forces a fresh read, as a cached "no form" could be out of date, and gives a list
  // of one or none. State holds the instance, so a second try at saving uses the same one as the
  // first.
  const [once] = useState(() =>
    createOnce(async () => {
      const made = (await client.fetchQuery({ ...ownQuery, staleTime: 0 })).form;
      return made ? [made] : [];
    }),
  );
  const save = useMutation({
    async mutationFn() {
      // A fixed timing wins over whatever `when` holds, including a value from a kept draft or a
      // loaded form.
      const typed = contentOf({ title, when: fixedWhen ? 'before_pay' : when, fields });
      const now = form && (await client.fetchQuery({ ...ownQuery, staleTime: 0 })).form;
      // Three versions meet here: what stands on the server, what was opened and what is typed.
      // For a new form, or when the server no longer returns one, the typed version goes as it is.
      const merged = form && now ? onTopOf(contentOf(now), { opened: contentOf(form), typed }) : typed;
      const content = toSend(merged);
      const stands = now && toSend(contentOf(now));
      // With a standing form, the body holds what differs from it, plus the questions as they were
      // just read, so the request says which list it builds on. Otherwise it is the whole content.
      const body = stands
        ? { ...changedFields({ opened: stands, typed: content }), fieldsSeen: stands.fields }
        : content;
      const change = ({ id: formId }: { id: string }) =>
        answerOf(
          api.PATCH('/v1/communities/{communityId}/intake-forms/{formId}', {
            params: { path: { communityId, formId } },
            body,
          }),
        );
      if (form) return change(form);
      // `isIt` compares a form that was found with what is to be saved, and `change` is the same
      // request that an ordinary edit uses.
      return once({
        create: () =>
          answerOf(
            api.POST('/v1/communities/{communityId}/intake-forms', {
              params: { path: { communityId } },
              body: { ownerType, ownerId, ...content },
            }),
          ),
        isIt: (made) => says(made, content),
        change,
      });
    },
    onSuccess(saved) {
      // The guard is released before going back, since it watches the same fields that were just
      // saved. The cache gets the saved form in the shape that the owner query returns, so the
      // next opening finds it.
      guard.release();
      client.setQueryData(ownQuery.queryKey, { form: saved });
      void client.invalidateQueries({ queryKey: intakeKeys.all(communityId) });
      showToast(words.saved, { icon: 'check', tone: 'done' });
      if (router.canGoBack()) router.back();
      else back();
    },
    onError: (error) => reportSaveFailure(error, forms),
  });

  // A problem with a certain question carries its index and opens that question under the toast;
  // one with the title has no index and leaves the sheet alone.
  function submit() {
    const problem = formProblem(title, fields);
    if (!problem) return save.mutate();
    if ('index' in problem) setOpen(problem.index);
    return showToast(words.problems[problem.kind], { tone: 'care' });
  }
  // With three questions, open = 3 appends a fourth, while open = 1 replaces the second. The sheet
  // has to close afterwards: after an append, the same number would mean the question just added.
  function put(field: IntakeField) {
    setFields((all) =>
      open === all.length ? [...all, field] : all.map((each, at) => (at === open ? field : each)),
    );
    setOpen(null);
  }
  // Takes the question out first, then puts it in at its new place: in [a, b, c], moving 2 to 1
  // gives [a, b] and then [a, c, b]. The sheet closes because its number now points at another
  // question.
  function move(from: number, to: number) {
    setFields((all) => {
      const next = all.toSpliced(from, 1);
      return next.toSpliced(to, 0, all[from]!);
    });
    setOpen(null);
  }
  const askToRemove = (at: number) =>
    confirmAction({
      title: words.removeTitle,
      message: manageTab.intake.removeBody(form?.answerCount ?? 0),
      confirmLabel: words.remove,
      cancelLabel: common.cancel,
      onConfirm() {
        setFields((all) => all.toSpliced(at, 1));
        setOpen(null);
      },
    });
  const isFull = fields.length >= MOST_QUESTIONS;
  // Undefined both when the sheet is closed and when a new question is being written, since
  // fields[fields.length] does not exist. That is why the sheet is drawn by `open`, and why moving
  // and removing are offered only when `field` is there.
  const field = open === null ? undefined : fields[open];
  return (
    <ManagePage
      communityId={communityId}
      title={ownerName ?? form?.title ?? intake.entry.title}
      section={manageTab.intake.crumb}
      footer={<SaveFormBar onSaveForm={submit} buttons={{ onSaveForm: { loading: save.isPending } }} />}
    >
      <Stack>
        <FormCard>
          <RowInput label={words.formTitle} value={title} onChangeText={setTitle} maxLength={120} />
        </FormCard>
        {fields.length > 0 ? (
          <Card kind="list" divided>
            {fields.map(({ key, type, label, required }, at) => (
              <QuestionRow
                key={key}
                wrap
                it={{
                  text: label,
                  meta: `${words.types[type]} · ${required ? words.needed : words.optional}`,
                }}
                onOpen={() => setOpen(at)}
              />
            ))}
          </Card>
        ) : null}
        <AddOrPreview
          onAddQuestion={() => setOpen(fields.length)}
          onPreview={() => setPreview(true)}
          buttons={{
            onAddQuestion: { whyNot: isFull && words.most(MOST_QUESTIONS) },
            onPreview: { whyNot: fields.length === 0 && words.problems.empty },
          }}
        />
        <SectionLabel text={words.presets} />
        <ToolChips
          options={PRESETS.map((key) => ({ key, label: words.presetNames[key] }))}
          isOn={(kind) => addPreset(fields, kind, intake.presets).length === fields.length}
          onPick={(kind) => setFields((now) => addPreset(now, kind, intake.presets).slice(0, MOST_QUESTIONS))}
        />
        {fixedWhen ? (
          <Note
            kitIcon="info"
            tone="meta"
            text={ownerType === 'report_type' ? words.beforePayMeta : words.onlyBefore}
          />
        ) : (
          <SectionLabel text={words.when} />
        )}
        {fixedWhen ? null : (
          <SelectTile
            selected={when === 'before_pay'}
            title={words.beforePay}
            subtitle={words.beforePayMeta}
            onPress={() => setWhen('before_pay')}
          />
        )}
        {fixedWhen ? null : (
          <SelectTile
            selected={when === 'after_pay'}
            title={words.afterPay}
            subtitle={words.afterPayMeta}
            onPress={() => setWhen('after_pay')}
          />
        )}
      </Stack>
      {open === null ? null : (
        <QuestionSheet
          key={open}
          field={field}
          takenKeys={fields.map(({ key }) => key)}
          onSave={put}
          onClose={() => setOpen(null)}
          onUp={field && open > 0 ? () => move(open, open - 1) : undefined}
          onDown={field && open < fields.length - 1 ? () => move(open, open + 1) : undefined}
          onRemove={field ? () => askToRemove(open) : undefined}
        />
      )}
      <Sheet open={isPreview} tall title={words.preview} subtitle={title} onClose={() => setPreview(false)}>
        <AnswerFields
          fields={fields.map(tidyField)}
          draft={tried}
          onChange={(key, value) => setTried((now) => ({ ...now, [key]: value }))}
        />
      </Sheet>
    </ManagePage>
  );
}
