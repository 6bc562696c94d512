/*
 * Gathers the text, attachments, link, group, time and options of a post and sends them as one
 * message. Each part has its own hook, and drafts are kept under keys that start with the
 * community's own. The text leads: the group and the options are kept only while there are words,
 * whereas finished files are kept by themselves. A successful send empties the drafts of words,
 * group and options.
 */
import { useState } from 'react';

import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { useAttachments } from '@/features/chat/attach/useAttachments';
import { messageBody } from '@/features/chat/feed/messageBody';
import { membersWrite } from '@/features/posts/postingRules';
import { readDraft, writeDraft } from '@/features/posts/writing/textDrafts';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { useTextDraft } from '@/features/posts/writing/useTextDraft';

import { ComposePage } from './ComposePage';
import { PolishPost } from './PolishPost';
import { type PostChoices, PostOptions } from './PostOptions';
import { PostWords } from './PostWords';
import { TargetRow } from './TargetRow';
import { usePostLink } from './usePostLink';
import { useSendToGroup } from './useSendToGroup';
import { useTarget } from './useTarget';
import { useWhen } from './useWhen';
import { WhenRow } from './WhenRow';
import { whyFilesWait } from './whyFilesWait';

/**
 * Comments and archiving are left out on purpose: unset means that the writer has not chosen, and
 * the group's setting can apply.
 */
const USUAL: PostChoices = { notify: true, pin: false, paidPartnership: false };

/** A post of words, pictures, files or a link for any group of the community, now or later. */
export function NewPost({ communityId }: { communityId: string }) {
  const { forms, newPost: words } = useStrings();
  const draftKey = `new-post.${communityId}`;
  // The draft is read once, on the first render, so the words are there from the start.
  const [text, setText] = useState(() => readDraft(draftKey));
  useTextDraft(draftKey, text, setText);
  const files = useAttachments('message', communityId);
  const link = usePostLink(text);
  // A draft for a paid group never comes back addressed to everybody.
  const groupKey = `${draftKey}.group`;
  const target = useTarget(communityId, undefined, readDraft(groupKey));
  // Blank text stores an empty group, so a group without words is not remembered. A restored id
  // never replaces a group that is already picked.
  useTextDraft(
    groupKey,
    text.trim() ? (target.pickedId ?? '') : '',
    (id) => target.pickedId ?? target.pick(id),
  );
  // Some of the photos would pass for all of them.
  const whole = files.pending.length > 0 ? [] : files.done;
  // The group is kept with the files as well, because a post of photos alone has no words to keep
  // it by.
  const to = whole.length > 0 ? target.pickedId : undefined;
  useKeptForm(`${draftKey}.files`, { whole, to }, (kept) => {
    files.restore(kept.whole);
    if (kept.to && !target.pickedId) target.pick(kept.to);
  });
  // Asked for the picked group, so the answer can change with the target.
  const canPin = useMay(communityId, target.group?.id)('posts.manage');
  const when = useWhen();
  const [choices, setChoices] = useState(USUAL);
  // A post that was planned for the morning, or to ring nobody, stays so as long as its words are there.
  const optionsKey = `${draftKey}.options`;
  // The last argument is false while the text is blank, which ties the kept time and choices to
  // the words.
  useKeptForm(
    optionsKey,
    { at: when.at, choices },
    (kept) => {
      when.restore(kept.at);
      setChoices(kept.choices);
    },
    text.trim() !== '',
  );
  const { send, isSending, error } = useSendToGroup({
    communityId,
    target,
    when,
    form: [text, files.done, files.pending.length, link.typed, choices],
    // Otherwise the words just sent would be read back as a draft the next time the page opens.
    onSent() {
      writeDraft(draftKey, '');
      writeDraft(groupKey, '');
      writeDraft(optionsKey, '');
    },
  });

  const body = text.trim();
  // The writer's own choice comes first, then the group's setting, then true. In a group with
  // comments off an untouched switch gives false; once switched on, it stays on even if another
  // group is picked.
  const comments = choices.comments ?? target.group?.settings.commentsEnabled ?? true;
  // Spaces alone do not count as words, but one finished file or a valid link is enough.
  const isEmpty = !body && !files.done.length && !link.url;
  // The first reason wins: files, then a wrong link, then emptiness. With a mistyped link and no
  // words, the writer reads about the link.
  const whyNot = whyFilesWait(files, words) ?? (link.isWrong ? forms.notALink : isEmpty ? words.empty : null);
  // The right to pin is checked again here, since a pin may have been chosen before the writer
  // changed to a group where they may not. The paid mark and the link are left out entirely when
  // unset, not sent as false or empty.
  const post = () =>
    send({
      ...messageBody({
        body,
        attachments: files.done,
        silent: !choices.notify,
        commentsEnabled: comments,
        pinAfterSending: canPin && choices.pin,
        archiveAfterHours: choices.archiveHours,
      }),
      ...(choices.paidPartnership && { paidPartnership: true }),
      ...(link.url && { linkUrl: link.url }),
    });

  // `PostOptions` gets the worked-out value for comments, while changes are merged into the raw
  // choices; so merely showing the group's default does not turn it into a choice. `canTell` stays
  // false until a group is known.
  return (
    <ComposePage
      communityId={communityId}
      error={error}
      title={words.title}
      send={{ title: when.at ? words.schedule : words.post, loading: isSending, whyNot, onPress: post }}
    >
      <TargetRow target={target} />
      <PostWords text={text} onText={setText} files={files} link={link} />
      <PolishPost communityId={communityId} text={text} onUse={setText} />
      <PostOptions
        choices={{ ...choices, comments }}
        canPin={canPin}
        canTell={target.group !== null && !membersWrite(target.group)}
        onChange={(changes) => setChoices({ ...choices, ...changes })}
      >
        <WhenRow when={when} />
      </PostOptions>
    </ComposePage>
  );
}
