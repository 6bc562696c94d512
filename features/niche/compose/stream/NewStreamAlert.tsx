/*
 * Composes a stream announcement and sends it as a text post whose payload carries the address.
 * The title and link stay as typed in local state; `post` cleans and checks both, then hands the
 * message to `useSendToGroup`, which also receives the target and the time. The top button leads
 * to the list of streams.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { LinkInput } from '@/kit/fields/LinkInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { linkToSave } from '@/kit/richText/webLinks';
import { groupNamed } from '@/shell/niche/groupNamed';
import { toHref } from '@/shell/toHref';

import { streamPayload } from '@/features/cards/niche/streamOf';
import { ComposePage } from '../ComposePage';
import { TargetRow } from '../TargetRow';
import { useSendToGroup } from '../useSendToGroup';
import { useTarget } from '../useTarget';
import { useWhen } from '../useWhen';
import { WhenRow } from '../WhenRow';

const TITLE_LETTERS = 100;

/** Tells the community where a stream can be watched. */
export function NewStreamAlert({ communityId }: { communityId: string }) {
  const router = useRouter();
  const { formsEvents, lightKinds, newPost } = useStrings();
  const words = lightKinds.streamPost;
  // Starts from the group `groupNamed` finds for 'stream'; `TargetRow` lets the writer choose
  // another.
  const target = useTarget(communityId, (groups) => groupNamed(groups, 'stream'));
  const when = useWhen();
  const [title, setTitle] = useState('');
  const [link, setLink] = useState('');
  // On from the start, and turned round when sending: `push` true becomes `silent: false`.
  const [push, setPush] = useState(true);
  // Stays false until a send is refused, so an untouched form shows no errors.
  const [isChecked, setChecked] = useState(false);
  const { send, isSending, error } = useSendToGroup({ communityId, target, when, form: [title, link] });

  // Sends the address that `linkToSave` returns, not the raw input, and stops if it returns
  // nothing. The title goes both into the body and into the payload helper.
  function post() {
    const url = linkToSave(link);
    if (!title.trim() || !url) return setChecked(true);
    return send({
      kind: 'text',
      body: title.trim(),
      payload: streamPayload(title, url),
      attachments: [],
      silent: !push,
      commentsEnabled: true,
    });
  }
  // The member count is known only once there is a group; until then a general line takes its
  // place.
  const told = target.group ? words.tells(target.group.memberCount) : newPost.notifyOn;
  const openList = () => router.push(toHref(`/community/${communityId}/streams`));

  // The link row's own message covers a blank field only. A link that was typed but cannot be used
  // also stops `post`, and `showError` leaves that case to the input.
  return (
    <ComposePage
      communityId={communityId}
      error={error}
      title={words.title}
      purpose={words.purpose}
      right={<TopButton kitIcon="list" label={words.listTitle} onPress={openList} />}
      send={{ title: when.at ? newPost.schedule : words.send, loading: isSending, onPress: post }}
    >
      <TargetRow target={target} />
      <FormCard>
        <FormRow label={words.what} error={isChecked && !title.trim() && words.needTitle}>
          <FieldInput
            value={title}
            onChangeText={setTitle}
            placeholder={words.whatPlaceholder}
            maxLength={TITLE_LETTERS}
          />
        </FormRow>
        <FormRow label={words.link} error={isChecked && !link.trim() && words.needLink}>
          <LinkInput
            label={words.link}
            value={link}
            onChangeText={setLink}
            placeholder="https://"
            showError={isChecked}
          />
        </FormRow>
      </FormCard>
      <FormCard>
        <SwitchFormRow
          label={formsEvents.tellMembers}
          value={push ? told : formsEvents.tellMembersOff}
          on={push}
          onToggle={setPush}
        />
        <WhenRow when={when} />
      </FormCard>
    </ComposePage>
  );
}
