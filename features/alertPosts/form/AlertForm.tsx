import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AlertKind } from '@/contract/alertPosts';
import type { Credential } from '@/contract/credentials';
import type { Group } from '@/contract/group';
import { mayIn } from '@/core/communities/mayIn';
import { useMine } from '@/core/communities/useMine';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { isAlertKind } from '@/core/posts/alertViewOf';
import { isStopBeyond } from '@/core/posts/typedLevels';
import { alertQuery, alertsKey, newestAlerts, postAlert, takeBackAlert } from '@/core/queries/alertPosts';
import { myCredentialsQuery } from '@/core/queries/credentials';
import { groupsQuery } from '@/core/queries/groups';
import { says } from '@/core/writes/says';
import { useMutation } from '@/core/writes/useMutation';
import { guessMerchant } from '@/features/market-manage/offers/picks/pickDraft';
import { usePickPreview } from '@/features/market-manage/offers/picks/usePickPreview';
import { ProductImage } from '@/features/market/kit/ProductImage';
import { toastDone } from '@/features/posts/menu/actToasts';
import { unarchivedGroups } from '@/features/posts/postingRules';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { createOnce } from '@/features/selling/createOnce';
import { type ComposeDraft, useComposeDrafts } from '@/features/studio/formDrafts';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure, showDraftSaved } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Note } from '@/kit/cards/Note';
import { ToolChips } from '@/kit/choices/ToolChips';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { DraftsList } from '@/kit/forms/DraftsList';
import { MoreOptions } from '@/kit/forms/MoreOptions';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { PickRow } from '@/kit/rows/PickRow';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { useAvatarPicker } from '@/media/uploads/useAvatarPicker';
import { toHref } from '@/shell/toHref';
import { useRouterHere } from '@/shell/useRouterHere';
import { grouped } from '@/strings/grouped';

import { withHttps } from '../alertFields';
import { useAlertKinds } from '../alertKinds';
import {
  alertBody,
  emptyAlert,
  type TextName,
  titleOf,
  usualGroup,
  withDraft,
  wrongFields,
} from './alertForm';
import type { AlertFields } from './fields';
import { DealFields, JobFields, NoteFields, SnapshotFields } from './KindFields';

interface AlertFormProps {
  communityId: string;
  /** The kind that the address asks for. */
  kind?: string;
}

const isAnalyst = ({ type, status }: Credential) => type === 'sebi_ra' && status === 'verified';

/** Folded away until somebody needs them, or something in them is wrong. */
const FOLDED: readonly TextName[] = ['level', 'opensAt'];

/** Writes a job, a market note or a deal, and publishes it in a group. */
export function AlertForm({ communityId, kind: asked }: AlertFormProps) {
  const router = useRouterHere();
  const client = useQueryClient();
  const { alertPosts, alertsForms, compose, nicheA, forms, drafts: draftWords } = useStrings();
  const words = nicheA.alertForm;
  const { kinds, newTitle } = useAlertKinds(communityId);
  const [kind, setKind] = useState<AlertKind>(isAlertKind(asked) ? asked : kinds[0]!);
  const [typed, setTyped] = useState(emptyAlert);
  const [left, setLeft] = useState<readonly TextName[]>([]);
  const [tried, setTried] = useState(false);
  const [once] = useState(() => createOnce(() => newestAlerts(communityId)));

  const mine = useMine(communityId);
  const groupList = useQuery(groupsQuery(communityId));
  const groups = unarchivedGroups(groupList.data ?? []).filter(({ id }) => mayIn(mine, 'posts.manage', id));
  // What was written for one group never goes to another unasked.
  const group = typed.groupId ? groups.find(({ id }) => id === typed.groupId) : usualGroup(kind, groups);
  const labelOf = useGroupLabel();

  // Whoever writes it answers for its levels.
  const papers = useQuery({ ...myCredentialsQuery(), enabled: kind === 'market_note' });
  const registered = papers.data?.credentials.some(isAnalyst) ?? false;
  // Nobody's levels may vanish because a read is late.
  const waits = kind === 'market_note' && !papers.data;

  const preview = usePickPreview(communityId, kind === 'deal' ? withHttps(typed.storeUrl) : '');
  const photo = useAvatarPicker(null, { purpose: 'product_photo', name: 'deal.jpg' });
  const image = photo.key ?? preview.data?.imageUrl ?? null;
  const storeHint = preview.data?.merchant || guessMerchant(typed.storeUrl) || undefined;
  const choices = { kind, registered, storeHint, image };

  const drafts = useComposeDrafts(communityId, kind);
  const keep = () =>
    drafts.save({ title: titleOf(kind, typed), payload: typed }).catch((error: unknown) => {
      reportSaveFailure(error, forms);
      throw error;
    });
  const guard = useLeaveGuard([typed, photo.key], { onSaveDraft: keep });
  const { draftId } = drafts;
  // A draft is opened from its list, unless it was written on.
  const keptAs = draftId && !guard.dirty ? undefined : `alert.${communityId}`;
  useKeptForm(keptAs, { kind, typed, draftId }, (kept) => {
    setKind(kept.kind);
    setTyped(withDraft(typed, kept.typed));
    drafts.setDraftId(kept.draftId);
  });

  const wrong = wrongFields(typed, choices);
  const errors: Partial<Record<TextName, string>> = {
    role: alertsForms.alert.errRole,
    company: alertsForms.alert.errCompany,
    location: alertsForms.alert.errCity,
    experience: alertsForms.alert.errExperience,
    applyUrl: alertsForms.alert.errApply,
    storeUrl: alertsForms.alert.errStoreLink,
    instrument: alertsForms.alert.errInstrument,
    rationale: alertsForms.alert.errWhy,
    product: alertsForms.alert.errProduct,
    store: alertsForms.alert.errStore,
    price: alertsForms.alert.errPrice,
    level: words.errNumbers,
    stop: isStopBeyond(typed) ? words.stopBeyond : undefined,
    opensAt: words.errOpensAt,
    ends: words.errEnds,
    closes: words.errEnds,
    noteCloses: words.errEnds,
  };
  const set: AlertFields['set'] = (change) => setTyped((now) => ({ ...now, ...change }));
  const fields: AlertFields = {
    text: typed,
    set,
    tried,
    leave: (name) => setLeft((names) => [...names, name]),
    errorOf: (name) =>
      wrong.includes(name) && (tried || left.includes(name)) ? (errors[name] ?? words.notAPrice) : null,
  };

  const post = useMutation({
    mutationFn: async ({ id }: Group) => {
      const body = alertBody(typed, choices);
      const { jobAlert, marketNote, deal } = body;
      return once({
        create: () => postAlert(communityId, id, body),
        isIt: (alert) => alert.groupId === id && says(alert, { kind, jobAlert, marketNote, deal }),
        sent: [id, body],
        takeBack: (alert) => takeBackAlert(communityId, alert),
      });
    },
    onSuccess(alert, { name }) {
      guard.release();
      void drafts.finish();
      client.setQueryData(alertQuery(communityId, alert.messageId).queryKey, alert);
      void client.invalidateQueries({ queryKey: alertsKey(communityId) });
      router.replace(toHref(`/community/${communityId}/alerts/${alert.messageId}`));
      toastDone(alertPosts.posted(name));
    },
    onError: (error) => reportSaveFailure(error, forms),
  });
  function submit() {
    setTried(true);
    if (wrong.length === 0 && group) post.mutate(group);
  }
  function openDraft({ id, payload }: ComposeDraft) {
    setTyped(withDraft(typed, payload));
    drafts.setDraftId(id);
    guard.rebase();
  }
  const saveDraft = () =>
    void keep().then(
      () => {
        guard.rebase();
        showDraftSaved(forms);
      },
      () => undefined,
    );

  const addRegistration = () =>
    void keep().then(
      () => {
        guard.rebase();
        router.push(toHref('/(app)/credentials/new?type=sebi_ra'));
      },
      () => undefined,
    );

  const mustUnfold = tried && wrong.some((name) => FOLDED.includes(name));
  const settings = alertsForms.alert;
  return (
    <ManagePage
      communityId={communityId}
      title={newTitle(kind)}
      purpose={alertPosts.purposeBy[kind]}
      footer={
        <ActionBar>
          <ButtonRow>
            <Button
              variant="secondary"
              title={draftWords.saveDraft}
              disabled={post.isPending}
              loading={drafts.saving && !post.isPending}
              onPress={saveDraft}
            />
            <Button
              send
              title={post.isPending ? alertPosts.posting : settings.publish}
              loading={post.isPending}
              disabled={photo.busy}
              whyNot={
                group
                  ? waits && (papers.error ? words.registrationFailed : words.registrationWaits)
                  : groupList.data
                    ? groups.length
                      ? compose.missing.group
                      : words.noGroup
                    : words.groupsWait
              }
              onPress={submit}
            />
          </ButtonRow>
        </ActionBar>
      }
    >
      <DraftsList
        drafts={drafts.drafts}
        openId={drafts.draftId}
        onOpen={openDraft}
        onDelete={drafts.askToRemove}
      />
      <Stack>
        {kinds.length > 1 ? (
          <FormCard>
            <FormRow label={words.kind}>
              <ToolChips
                variant="radio"
                options={kinds.map((key) => ({ key, label: alertPosts.titleBy[key] }))}
                isOn={(key) => key === kind}
                onPick={(next) => {
                  setKind(next);
                  setTried(false);
                  drafts.setDraftId(null);
                }}
              />
            </FormRow>
          </FormCard>
        ) : null}
        {waits && papers.error ? <ReadFailed tight error={papers.error} onRetry={papers.refetch} /> : null}
        {groupList.error && !groupList.data ? (
          <ReadFailed tight error={groupList.error} onRetry={groupList.refetch} />
        ) : null}
        {kind === 'market_note' && papers.data && !registered ? (
          <Note
            kitIcon="info"
            text={alertPosts.educationBody}
            action={
              <Button
                variant="mini"
                miniTone="w"
                title={alertPosts.addRegistration}
                onPress={addRegistration}
              />
            }
          />
        ) : null}
        <FormCard>
          <PickRow
            label={words.group}
            value={group?.id}
            hint={group || groups.length === 0 ? undefined : compose.missing.group}
            options={groups.map((each) => ({ key: each.id, label: each.name, subtitle: labelOf(each) }))}
            onPick={(groupId) => set({ groupId })}
          />
          {kind === 'job_alert' ? <JobFields fields={fields} communityId={communityId} /> : null}
          {kind === 'market_note' ? <NoteFields fields={fields} registered={registered} /> : null}
          {kind === 'deal' ? (
            <DealFields fields={fields} communityId={communityId} storeHint={choices.storeHint} />
          ) : null}
        </FormCard>
        <FormCard>
          {kind === 'job_alert' ? (
            <SwitchFormRow
              label={settings.noDeadline}
              value={settings.noDeadlineMeta}
              on={typed.noDeadline}
              onToggle={(noDeadline) => set({ noDeadline })}
            />
          ) : null}
          {kind === 'deal' ? (
            <FormRow
              label={alertPosts.dealPhoto}
              error={photo.error}
              value={
                photo.key
                  ? alertPosts.dealPhotoUploaded
                  : image
                    ? alertPosts.dealPhotoFromLink
                    : preview.isFetching
                      ? alertPosts.dealPhotoReading
                      : alertPosts.dealPhotoHint
              }
              trailing={
                <View style={styles.photo}>
                  {image ? (
                    <ProductImage contain assetId={image} seed={typed.product || 'deal'} size={44} />
                  ) : null}
                  <Button
                    variant="mini"
                    title={image ? alertPosts.dealPhotoChange : alertPosts.dealPhotoUpload}
                    loading={photo.busy}
                    onPress={() => void photo.pick()}
                  />
                </View>
              }
            />
          ) : null}
          <SwitchFormRow
            label={settings.tellMembers}
            value={group && settings.tellMeta(group.name)}
            on={typed.notify}
            onToggle={(notify) => set({ notify })}
          />
          <MoreOptions key={String(mustUnfold)} initiallyOpen={mustUnfold} title={alertsForms.moreOptions}>
            <SwitchFormRow
              label={settings.pin}
              value={settings.pinMeta}
              on={typed.pin}
              onToggle={(pin) => set({ pin })}
            />
            {kind === 'market_note' ? <SnapshotFields fields={fields} /> : null}
          </MoreOptions>
        </FormCard>
      </Stack>
    </ManagePage>
  );
}

/** How many a group reaches, and how one gets in. */
function useGroupLabel() {
  const words = useStrings().nicheA.alertForm;
  return ({ type, joinMode, memberCount, price, name }: Group) => {
    const count = grouped(memberCount);
    if (type === 'broadcast') return words.groupChannel(name, count);
    if (joinMode === 'payment' || type === 'premium')
      return words.groupPaid(
        price ? rupees(price.pricePaise) + words.per(price.interval) : words.paid,
        count,
      );
    return joinMode === 'approval' ? words.groupAsk(count) : words.groupOpen(count);
  };
}

const styles = StyleSheet.create({ photo: { flexDirection: 'row', alignItems: 'center', gap: 10 } });
