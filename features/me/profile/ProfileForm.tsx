/*
 * Fills a form from the account and, for a creator, their page, and saves both with one press. The
 * values as opened are kept beside the edited ones, and only the difference between them is sent.
 * Submitting checks the fields first; the mutation then shows the new account at once, sends the
 * page's change before the account's, and ends by leaving the page or putting the old account
 * back.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import type { Account } from '@/contract/account';
import type { MyProfile } from '@/contract/profile';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { ApiError } from '@/core/api/ApiError';
import { useErrorText } from '@/core/api/useErrorText';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useStrings } from '@/core/locale/useStrings';
import { myCommunitiesKey } from '@/core/queries/keys';
import { accountQuery, profileQuery } from '@/core/queries/me';
import { useAuth } from '@/core/session/useAuth';
import { linksOf } from '@/features/growth/link-page/linkList';
import { type PageChange, sendChange } from '@/features/growth/link-page/useSavePage';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { TextField } from '@/kit/fields/TextField';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Blocks } from '@/kit/page/Blocks';
import { SubTop } from '@/kit/top/SubTop';
import { useWideShell } from '@/kit/layout/windowKind';
import { useAvatarPicker } from '@/media/uploads/useAvatarPicker';
import { goBack } from '@/shell/goBack';
import { useRouterHere } from '@/shell/useRouterHere';

import { CreatorFields } from './CreatorFields';
import {
  accountChange,
  accountFields,
  pageChange,
  pageFields,
  problemOf,
  type ProfileProblem,
} from './profileForm';
import { CompactPhotoCard, PhotoCard } from './ProfilePhoto';
import { YourPages } from './YourPages';

interface ProfileFormProps {
  me: Account;
  /** Null for a member. A creator's page may be missing: it did not load. */
  creator: { page: MyProfile | undefined; retry: () => void } | null;
}

/** Changes what others see of a person, in one save. */
export function ProfileForm({ me: read, creator }: ProfileFormProps) {
  // What is sent is what differs from the record that filled the form, whatever is read of it later.
  const [me] = useState(read);
  const router = useRouterHere();
  const client = useQueryClient();
  const { common, links, profile, shell } = useStrings();
  const explain = useErrorText();
  const isWide = useWideShell();
  const [own, setOwn] = useState(() => accountFields(me));
  // `stored` is the page as it was opened and `page` the copy being edited; pageChange compares
  // the two. Both are null for a member, and for a creator whose page did not load.
  const [stored, setStored] = useState(() => (creator?.page ? pageFields(creator.page) : null));
  const [page, setPage] = useState(stored);
  const [problem, setProblem] = useState<string | null>(null);
  // Both pickers start from the account's keys, so a key that differs later means a new or removed
  // picture.
  const photo = useAvatarPicker(me.avatarKey);
  const cover = useAvatarPicker(me.coverKey, { aspect: [3, 1], name: 'cover.jpg', purpose: 'cover' });
  const guard = useLeaveGuard([own, page, photo.key, cover.key]);
  // A retry can bring the page in after the form has opened. Setting state during render is fine
  // here because `stored` is then filled and the condition fails on the next pass, which also
  // keeps later reads from overwriting what was typed. The guard is rebased since `page`, one of
  // its values, changed without anybody typing.
  if (creator?.page && !stored) {
    setStored(pageFields(creator.page));
    setPage(pageFields(creator.page));
    guard.rebase();
  }

  const changeOfAccount = () => {
    // `bio` is taken out so that it can be put back for a member only. Spreading `false` adds
    // nothing, so a key that did not change is absent from the body, not sent as undefined.
    const { bio, ...rest } = accountChange(accountFields(me), own);
    return {
      ...rest,
      ...(photo.key !== me.avatarKey && { avatarKey: photo.key }),
      // A creator's words and cover belong to their page.
      ...(!creator && bio !== undefined && { bio }),
      ...(!creator && cover.key !== me.coverKey && { coverKey: cover.key }),
    };
  };
  const changeOfPage = (): PageChange => {
    // Without a loaded page there is nothing to compare, and the empty change makes the save skip
    // the page's request.
    if (!stored || !page) return {};
    const { links: typed, qualifications, ...change } = pageChange(stored, page, links.channelNames);
    // The opened rows go through linksOf with the same names that pageChange uses, so `opened` and
    // `typed` have the same form.
    const opened = linksOf(stored.links, links.channelNames);
    // Lists travel as a pair, what was opened and what is wanted now. An emptied list is still
    // truthy, so removing the last qualification is sent as `typed: []`.
    return {
      ...change,
      ...(typed && { links: { opened, typed } }),
      ...(qualifications && {
        qualifications: { opened: stored.qualifications, typed: qualifications },
      }),
    };
  };
  const texts: Record<ProfileProblem, string> = {
    name: profile.needName,
    email: profile.needEmail,
    since: shell.profile.sinceBad,
    links: shell.profile.fixLinks,
  };
  // Anything that is not an ApiError is told as being offline. Two codes have words of their own
  // here, and explain() covers the others.
  const messageOf = (error: Error) => {
    if (!(error instanceof ApiError)) return common.offline;
    if (error.code === 'profile.regulated_qualification') return shell.profile.qualRegulated;
    return error.code === 'profile.looks_verified' ? shell.profile.looksVerified : explain(error);
  };

  // The account in the auth store from before the save, for onError to put back. That store is not
  // part of the query cache, which `keys` is about.
  const before = useRef<Account | null>(null);
  const save = useOptimisticMutation<Account>({
    keys: [accountQuery().queryKey, profileQuery().queryKey],
    // Only the account is shown ahead of the answer. The page's cached data changes when its own
    // request has succeeded.
    apply: (cache) => {
      const { session, setAccount } = useAuth.getState();
      if (!session) return;
      // Has to come before setAccount, or the ref would hold the changed account and there would
      // be nothing to go back to.
      before.current = session.account;
      const { displayName, ...change } = changeOfAccount();
      // The name is added only when it changed and is not empty, so `displayName` stays a string.
      const shown = { ...session.account, ...change, ...(displayName && { displayName }) };
      setAccount(shown);
      // `held &&` leaves an account that is not in the cache out of it, instead of storing a
      // partial one.
      cache.setQueryData(accountQuery().queryKey, (held) => held && { ...held, ...shown });
    },
    mutationFn: async () => {
      // The page goes first and is awaited: if it fails, the account's request is not made. An
      // unchanged page costs no request, while the account is patched each time because its answer
      // is what onSuccess receives.
      const ofPage = changeOfPage();
      if (Object.keys(ofPage).length > 0)
        client.setQueryData(profileQuery().queryKey, await sendChange(ofPage));
      return answerOf(api.PATCH('/v1/me', { body: changeOfAccount() }));
    },
    onSuccess: (account) => {
      // The server's account replaces the one shown ahead, in the auth store and in the query
      // cache alike.
      useAuth.getState().setAccount(account);
      client.setQueryData(accountQuery().queryKey, account);
      // `exact` keeps this to the profile's own key and spares longer keys that begin with it.
      void client.invalidateQueries({ queryKey: profileQuery().queryKey, exact: true });
      // Their own communities call creators by their first name.
      void client.invalidateQueries({ queryKey: myCommunitiesKey });
      // The guard is let go before goBack, because the edited values still differ from those it
      // was given at the start.
      guard.release();
      showToast(profile.saved, { icon: 'check', tone: 'done' });
      goBack(router, '/(app)/(tabs)/me');
    },
    onError: (error) => {
      if (before.current) useAuth.getState().setAccount(before.current);
      // A network failure gets a toast with a retry; other failures stay in the form as a note, in
      // the words of messageOf.
      if (error instanceof ApiError && error.code === 'network')
        showToast(profile.saveOffline, {
          icon: 'alert',
          action: { label: common.retry, run: () => save.mutate() },
        });
      else setProblem(messageOf(error));
    },
  });
  const submit = () => {
    const wrong = problemOf(own, page);
    // With nothing wrong this is null, which also clears the note left by an earlier attempt.
    setProblem(wrong && texts[wrong]);
    if (!wrong) save.mutate();
  };
  // Merges into the latest state, so two fields changed before the next render are both kept.
  const set = (change: Partial<typeof own>) => setOwn((now) => ({ ...now, ...change }));

  // Save gives a reason for waiting while either picture is uploading, since the change is built
  // from the pickers' keys. A creator gets no cover picker and no bio field here, which matches
  // what changeOfAccount leaves out.
  return (
    <ActionScreen
      style={{ paddingTop: 14 }}
      top={
        <SubTop
          title={profile.title}
          subtitle={profile.sub}
          onBack={() => goBack(router, '/(app)/(tabs)/me')}
        />
      }
      bar={
        <Button
          title={profile.save}
          loading={save.isPending}
          whyNot={(photo.busy || cover.busy) && profile.pictureBusy}
          onPress={submit}
        />
      }
    >
      <Blocks>
        {isWide && creator ? (
          <CompactPhotoCard name={own.name} photo={photo} />
        ) : (
          <PhotoCard name={own.name} photo={photo} cover={creator ? undefined : cover} />
        )}
        <FormCard>
          <TextField
            label={profile.name}
            value={own.name}
            maxLength={80}
            autoComplete="name"
            onChangeText={(name) => set({ name })}
          />
          {creator ? null : (
            <TextField
              multiline
              label={profile.bio}
              hint={profile.bioHint}
              value={own.bio}
              maxLength={500}
              onChangeText={(bio) => set({ bio })}
            />
          )}
          <TextField
            label={profile.email}
            hint={profile.emailHint}
            value={own.email}
            maxLength={200}
            inputMode="email"
            autoCapitalize="none"
            autoCorrect={false}
            autoComplete="email"
            onChangeText={(email) => set({ email })}
          />
          <TextField
            label={profile.city}
            value={own.city}
            maxLength={80}
            onChangeText={(city) => set({ city })}
          />
          <SwitchRow
            title={profile.cityPublic}
            on={own.cityPublic}
            onChange={(cityPublic) => set({ cityPublic })}
          />
        </FormCard>
        {page ? <CreatorFields page={page} onChange={(change) => setPage({ ...page, ...change })} /> : null}
        {creator && !page ? (
          <Note
            kitIcon="info"
            text={profile.pageNotRead}
            action={<Button variant="mini" title={common.retry} onPress={creator.retry} />}
          />
        ) : null}
        {problem ? <Note kitIcon="alert" tone="red" text={problem} /> : null}
        {creator?.page ? (
          <YourPages pages={{ ...creator.page, name: creator.page.displayName ?? me.displayName }} />
        ) : null}
      </Blocks>
    </ActionScreen>
  );
}
