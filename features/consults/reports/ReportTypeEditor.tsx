/*
 * Makes a new report type or changes a saved one. ReportTypeEditor waits for the saved type if it
 * is given an id, then mounts TypeForm, whose fields start from that type, from a template or from
 * defaults. What is typed there is watched by a leave guard and, for a new type, kept as a draft.
 * Saving turns the typed price into paise, hands the body, the live switch and the questions to
 * useSaveReportType, and leaves the page on success.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { ReportType } from '@/contract/consults';
import type { IntakeField } from '@/contract/intake';
import { useCommunity } from '@/core/communities/useCommunity';
import { fromPaise, toPaise } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { reportTypesQuery } from '@/core/queries/consults';
import { useOpened } from '@/core/writes/useOpened';
import { IntakeEntry } from '@/features/intake/manage/IntakeEntry';
import { addPreset, type IntakePresetKind } from '@/features/intake/presets';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { HeldPriceNote } from '@/features/selling/HeldPriceNote';
import { isUnverifiedError, useAskToVerify } from '@/features/selling/sellGate';
import { useYouKeep } from '@/features/payments/owner/useYouKeep';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { ToolChips } from '@/kit/choices/ToolChips';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { usePaneBack } from '@/shell/usePaneBack';

import { ALL_TEMPLATES, type ReportTemplate, reportTemplatesFor, templateFields } from './templates';
import { useSaveReportType } from './useSaveReportType';

/**
 * The hours offered as chips. The form merges the current value into them: a saved 96 appears
 * between 72 and 120 and shows as chosen, while a saved 72 is not listed twice.
 */
const DUE_HOURS = [24, 48, 72, 120, 168];
/**
 * With satisfies, each entry is checked against IntakePresetKind while the array keeps its
 * narrower type.
 */
const PRESETS = ['birth', 'partner', 'goals', 'skin', 'style', 'file'] satisfies IntakePresetKind[];

interface ReportTypeEditorProps {
  communityId: string;
  /**
   * Present to change that type, absent to make a new one.
   */
  typeId?: string;
  /** The ready one that a new report begins with. */
  template?: string;
}

/** Makes a report that members can order, or changes one. */
export function ReportTypeEditor({ communityId, typeId, template }: ReportTypeEditorProps) {
  const words = useStrings().nicheA.consultManage;
  const types = useOpened(reportTypesQuery(communityId));
  const existing = types.data?.find(({ id }) => id === typeId);
  // The form must not mount before the type is there: its useState calls read existing once, so a
  // type that came later would leave the fields at their defaults.
  if (typeId && !existing)
    return (
      <ManagePage communityId={communityId} title={words.typesTitle}>
        <ListState query={types} skeleton={<SkeletonList count={3} />} empty={<SkeletonList count={3} />} />
      </ManagePage>
    );
  // The key ties the typed values to one type. Moving to another id mounts a new form instead of
  // carrying the old values over.
  return (
    <TypeForm
      key={existing?.id ?? 'new'}
      communityId={communityId}
      existing={existing}
      first={ALL_TEMPLATES.find(({ id }) => id === template)}
    />
  );
}

interface TypeFormProps {
  communityId: string;
  existing?: ReportType;
  first?: ReportTemplate;
}

function TypeForm({ communityId, existing, first }: TypeFormProps) {
  const router = useRouter();
  const back = usePaneBack();
  const {
    nicheA: { consultManage },
    intake,
    forms,
  } = useStrings();
  const askToVerify = useAskToVerify(communityId);
  const words = consultManage;
  const texts = words.typeForm;
  const niche = useCommunity(communityId).data?.niche;
  // A saved type goes before a template, and a template before an empty field; the price and the
  // hours follow the same order.
  const [title, setTitle] = useState(existing?.title ?? (first ? texts.templates[first.id] : ''));
  const [description, setDescription] = useState(existing?.description ?? '');
  const [price, setPrice] = useState(fromPaise((existing ?? first)?.pricePaise));
  const [dueHours, setDueHours] = useState((existing ?? first)?.dueHours ?? 72);
  // The type stores a number of changes, the form just on or off. A new type starts from 1 and so
  // is on, a saved 0 is off; submit turns the switch back into a number.
  const [freeChange, setFreeChange] = useState((existing?.freeChanges ?? 1) > 0);
  const [live, setLive] = useState(!existing?.archivedAt);
  // These questions matter for a new type, which starts with those of its template or else with
  // the goals preset. A saved type has its questions edited through IntakeEntry instead.
  const [fields, setFields] = useState<IntakeField[]>(() => {
    if (first) return templateFields(first, intake.presets);
    return existing ? [] : addPreset([], 'goals', intake.presets);
  });
  const guard = useLeaveGuard([title, description, price, dueHours, freeChange, live, fields]);
  const save = useSaveReportType(communityId, existing);
  // There is a key for the draft just as long as the type is new and not yet made. The template's
  // id is part of it, so that a draft begun from one template does not turn up under another.
  useKeptForm(
    existing || save.isMade ? undefined : `report.${communityId}.${first?.id}`,
    { title, description, price, dueHours, freeChange, live, fields },
    (typed) => {
      setTitle(typed.title);
      setDescription(typed.description);
      setPrice(typed.price);
      setDueHours(typed.dueHours);
      setFreeChange(typed.freeChange);
      setLive(typed.live);
      setFields(typed.fields);
    },
  );
  const pricePaise = toPaise(price);
  const kept = useYouKeep(communityId, pricePaise, 'work');
  // The reason shown for not saving yet, the name before the price. The lowest price is 100 paise:
  // 99 gives priceMissing, 100 passes.
  const whyNot = !title.trim()
    ? texts.nameMissing
    : pricePaise === null || pricePaise < 100
      ? texts.priceMissing
      : undefined;

  // Overwrites the title, price, hours and questions, even those changed by hand. The description
  // and the two switches stay as they are.
  function begin(template: ReportTemplate) {
    setTitle(texts.templates[template.id]);
    setPrice(fromPaise(template.pricePaise));
    setDueHours(template.dueHours);
    setFields(templateFields(template, intake.presets));
  }
  // Builds the preset on an empty list just to learn its keys, so that no second list of them has
  // to be kept in step.
  const keysOf = (kind: IntakePresetKind) => addPreset([], kind, intake.presets).map(({ key }) => key);
  // A preset is on when all its keys are among the fields. If one of two is missing, the chip is
  // off, and a press goes to addPreset rather than to the removal.
  const has = (kind: IntakePresetKind) =>
    keysOf(kind).every((key) => fields.some((field) => field.key === key));
  const toggle = (kind: IntakePresetKind) =>
    setFields((now) =>
      has(kind) ? now.filter(({ key }) => !keysOf(kind).includes(key)) : addPreset(now, kind, intake.presets),
    );
  // The number of free changes survives an edit: with the switch on, a saved 3 stays 3 and a saved
  // 0 becomes 1, while off sends 0. A description of nothing but spaces is sent as null.
  const submit = () =>
    save.mutate(
      {
        live,
        fields,
        body: {
          title: title.trim(),
          description: description.trim() || null,
          pricePaise: pricePaise ?? 0,
          dueHours,
          intakeFormId: existing?.intakeFormId ?? null,
          freeChanges: freeChange ? Math.max(1, existing?.freeChanges ?? 1) : 0,
        },
      },
      {
        onSuccess() {
          // Released before leaving, since the form still differs from its first values and the
          // guard would stand in the way.
          guard.release();
          showToast(texts.saved, { icon: 'check', tone: 'done' });
          // Opened straight from a link, the page may have no history to go back in; the pane's
          // own way back takes over then.
          if (router.canGoBack()) router.back();
          else back();
        },
        // A seller who is not verified is asked to verify instead of being shown a failed save.
        onError: (error) => (isUnverifiedError(error) ? askToVerify() : reportSaveFailure(error, forms)),
      },
    );
  // Templates are offered for a new type only, as picking one would replace the title and price of
  // a saved one. A chip is lit while the title equals the template's text, so editing the title
  // turns it off.
  const templates = existing ? [] : reportTemplatesFor(niche);
  return (
    <ManagePage
      communityId={communityId}
      title={existing ? existing.title : words.newType}
      footer={
        <ActionBar>
          <Button title={texts.save} loading={save.isPending} whyNot={whyNot} onPress={submit} />
        </ActionBar>
      }
    >
      <Stack>
        {templates.length > 0 ? <SectionLabel first text={texts.begin} /> : null}
        {templates.length > 0 ? (
          <ToolChips
            options={templates.map(({ id }) => ({ key: id, label: texts.templates[id] }))}
            isOn={(id) => title === texts.templates[id]}
            onPick={(id) => begin(templates.find((each) => each.id === id)!)}
          />
        ) : null}
        <FormCard>
          <RowInput
            label={texts.title}
            placeholder={texts.titleHint}
            value={title}
            onChangeText={setTitle}
            maxLength={120}
          />
          <RowInput
            multiline
            label={texts.description}
            value={description}
            onChangeText={setDescription}
            maxLength={1000}
          />
          <FormRow label={texts.price} hint={kept}>
            <MoneyInput aria-label={texts.price} value={price} onChangeText={setPrice} />
          </FormRow>
          <HeldPriceNote
            noDrafts
            communityId={communityId}
            status={existing && !existing.archivedAt ? 'open' : null}
          />
          <FormRow label={texts.due}>
            <ToolChips
              variant="radio"
              options={[...new Set([...DUE_HOURS, dueHours])]
                .toSorted((a, b) => a - b)
                .map((hours) => ({ key: String(hours), label: texts.dueHours(hours) }))}
              isOn={(key) => Number(key) === dueHours}
              onPick={(key) => setDueHours(Number(key))}
            />
          </FormRow>
        </FormCard>
        {existing ? (
          <IntakeEntry
            communityId={communityId}
            ownerType="report_type"
            owners={[{ id: existing.id, name: existing.title }]}
          />
        ) : (
          <FormCard title={texts.questions} footer={texts.questionsMeta}>
            <ToolChips
              options={PRESETS.map((key) => ({ key, label: texts.presets[key], tick: true }))}
              isOn={has}
              onPick={toggle}
            />
          </FormCard>
        )}
        <FormCard>
          <SwitchFormRow
            label={texts.change}
            value={texts.changeMeta}
            on={freeChange}
            onToggle={setFreeChange}
          />
          <SwitchFormRow label={texts.live} value={texts.liveMeta} on={live} onToggle={setLive} />
        </FormCard>
      </Stack>
    </ManagePage>
  );
}
