/*
 * Puts the whole form for a new group on one page and decides which parts show for the chosen
 * type. The values live in `useNewGroup`; the parts get them as props and send partial changes
 * back through `change`. The button goes through `submit`, which checks the values with
 * `firstMissing` and calls `create` only when nothing is lacking. A mastermind has no choice of
 * type, because its values start out as private and with seats.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { ManagePage } from '@/features/studio/ManagePage';
import { WriteWithAi, WriteWithAiNote } from '@/features/studio/details/WriteWithAi';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';

import { useGroupPage } from '../useGroupPage';
import { ApplicationRows } from './ApplicationRows';
import { GroupTypeChoice } from './GroupTypeChoice';
import { MoreGroupOptions } from './MoreGroupOptions';
import { firstMissing } from './newGroupValues';
import { PriceRows } from './PriceRows';
import { type NewGroupOptions, useNewGroup } from './useNewGroup';

/**
 * Limits typing through the input's `maxLength`, and also cuts the text taken over from
 * `WriteWithAi`, which does not come through the keyboard: a text of 620 characters keeps its
 * first 500.
 */
const ABOUT_MAX = 500;

/**
 * The order in which the types are offered. `as const` keeps the exact names, so the type that
 * `GroupTypeChoice` reports fits `values.type` without a cast.
 */
const TYPES = ['public', 'broadcast', 'private', 'premium'] as const;

export function NewGroupView(props: NewGroupOptions) {
  const { communityId } = props;
  const { createGroup: words, groupSettings, mastermind, p17Groups } = useStrings();
  const { community, communityName } = useGroupPage(communityId, undefined);
  // The mastermind row uses `replace`, so that form takes the place of this one and going back
  // does not lead to the plain form again.
  const router = useRouter();
  const { values, change, create, isCreating } = useNewGroup(props);
  // Errors stay hidden until the first press of the button, so an untouched form does not open
  // with complaints. It is not set back while the page is mounted.
  const [wasTried, setTried] = useState(false);
  // Worked out anew on each render, so it follows the typing and needs no state of its own.
  const missing = firstMissing(values);
  // At most one field shows an error at a time, as `firstMissing` names only one. With a blank
  // name and one seat, only the name is marked; once it is filled in, the mark moves to the seats.
  const errorOf = (field: NonNullable<typeof missing>) =>
    wasTried && missing === field && words.missing[field];
  // Only the title and purpose differ here; the labels of the fields are the same for both kinds
  // of group.
  const { title, purpose } = props.mastermind ? mastermind : words;

  // `create` must not run past a missing field: `newGroupBody` does not refuse a premium group
  // whose price is too low, it just leaves the plan null.
  function submit() {
    setTried(true);
    // The toast tells what is lacking even when the marked row is scrolled out of sight.
    if (missing) showToast(words.missing[missing], { tone: 'care' });
    else create();
  }

  return (
    <ManagePage
      title={title}
      communityId={communityId}
      subtitle={communityName}
      purpose={purpose}
      footer={
        <ActionBar>
          <Button title={words.create} loading={isCreating} onPress={submit} />
        </ActionBar>
      }
    >
      <Stack>
        <FormCard>
          <FormRow label={words.name} error={errorOf('name')}>
            <RowInput
              label={words.name}
              placeholder={words.namePlaceholder}
              maxLength={60}
              value={values.name}
              onChangeText={(name) => change({ name })}
            />
          </FormRow>
          <FormRow
            optional
            label={words.about}
            labelAction={
              values.type === 'premium' ? (
                <WriteWithAi
                  communityId={communityId}
                  kind="plan"
                  name={values.name}
                  text={values.description}
                  onUse={(text) => change({ description: text.slice(0, ABOUT_MAX) })}
                />
              ) : undefined
            }
          >
            <RowInput
              multiline
              label={words.about}
              placeholder={words.aboutPlaceholder}
              maxLength={ABOUT_MAX}
              value={values.description}
              onChangeText={(description) => change({ description })}
            />
          </FormRow>
          {values.seats === null ? null : (
            <FormRow label={words.seats} hint={groupSettings.memberCapHint} error={errorOf('seats')}>
              <RowInput
                label={words.seats}
                inputMode="numeric"
                maxLength={3}
                value={values.seats}
                onChangeText={(seats) => change({ seats: seats.replace(/\D/g, '') })}
              />
            </FormRow>
          )}
        </FormCard>
        {props.mastermind ? null : (
          <SectionLabel text={p17Groups.settings.typeTitle} sub={p17Groups.settings.typeSub} />
        )}
        {props.mastermind ? null : (
          <GroupTypeChoice isNew types={TYPES} value={values.type} onChange={(type) => change({ type })} />
        )}
        {community?.niche === 'business' && !props.mastermind ? (
          <Card kind="list">
            <Row
              chevron
              wrap
              leading={<KitTile icon="crown" tone="gold" />}
              title={mastermind.title}
              meta={mastermind.purpose}
              onPress={() => router.replace(`/community/${communityId}/groups/new?preset=mastermind`)}
            />
          </Card>
        ) : null}
        {values.type === 'private' && values.planIds.length === 0 ? (
          <ApplicationRows value={values} onChange={change} />
        ) : null}
        {values.type === 'premium' ? <WriteWithAiNote /> : null}
        {values.type === 'premium' ? (
          <PriceRows communityId={communityId} values={values} error={errorOf('price')} onChange={change} />
        ) : null}
        <MoreGroupOptions communityId={communityId} values={values} onChange={change} />
      </Stack>
    </ManagePage>
  );
}
