/*
 * Lists the question forms of a community and leads on to the builder or the answers. The query's
 * forms are first cut down to those this member has a right to manage, and that same cut list
 * feeds the rows, the note about unopened answers, the list of owners without a form and the sheet
 * for a new form. Editing goes through one builder call, which looks up the form's owner to learn
 * whether its timing is fixed. The only state kept here is whether the new-form sheet is open.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { intakeFormsQuery } from '@/core/queries/intake';
import { ManagePage } from '@/features/studio/ManagePage';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';

import { OWNER_ICON } from '../questions';
import { ManageSell28Note as UnopenedNote, ManageSell28Row as IntakeFormRow } from './ManageSell28';
import { IntakeNewFormSheet, IntakeNoForm } from './noForm';
import { useIntakeOwners, useMayAsk, useOpenBuilder } from './owners';

/** All forms of a community, those with new answers told apart. */
export function IntakeTool({ communityId }: { communityId: string }) {
  const router = useRouter();
  const { intake, manageTab } = useStrings();
  const words = manageTab.intake;
  const openBuilder = useOpenBuilder(communityId);
  const owners = useIntakeOwners(communityId);
  const query = useQuery(intakeFormsQuery(communityId));
  const [isAdding, setAdding] = useState(false);
  // The hook stands in the filter argument, so it runs on each render, also before any data has
  // come. Forms and owners are filtered by the same rights for the same owner type, so a form that
  // is hidden here can't make its owner turn up below as one without a form.
  const forms = (query.data ?? []).filter(useMayAsk(communityId));
  // An owner that isn't in the list, such as a group, gives no fixedWhen. The builder call then
  // falls back to its own default for the type, so a group's form still opens with the timing
  // fixed.
  const build = ({ ownerType, ownerId, title }: (typeof forms)[number]) =>
    openBuilder({
      ownerType,
      id: ownerId,
      name: title,
      fixedWhen: owners.find((owner) => owner.ownerType === ownerType && owner.id === ownerId)?.fixedWhen,
    });
  // The plus button needs both an owner to choose and loaded forms. A row's action leads to the
  // builder, while a tap on the row opens the answers once there are some and the builder before
  // that. A form with 0 answers has only two parts in its meta line, since the false third part is
  // filtered out before joining.
  return (
    <ManagePage
      communityId={communityId}
      purpose={words.purpose}
      right={
        owners.length > 0 &&
        query.data && <TopButton kitIcon="plus" label={words.newForm} onPress={() => setAdding(true)} />
      }
    >
      <Stack>
        {forms.length > 0 ? (
          <Card kind="list" divided>
            {forms.map((form) => (
              <IntakeFormRow
                key={form.id}
                it={{
                  leadNode: <KitTile size={40} icon={OWNER_ICON[form.ownerType]} tone="blue" />,
                  text: form.title,
                  meta: [
                    intake.owners[form.ownerType],
                    intake.entry.questions(form.fields.length),
                    form.answerCount > 0 && intake.entry.answers(form.answerCount),
                  ]
                    .filter(Boolean)
                    .join(' · '),
                  action: { label: intake.builder.edit },
                  ...(form.unopened > 0 && { ends: [{ k: 'cnt', text: String(form.unopened) }] }),
                  chevron: true,
                }}
                wrap
                onAction={() => build(form)}
                onOpen={() =>
                  form.answerCount > 0
                    ? router.push({
                        pathname: '/community/[id]/intake/answers',
                        params: { id: communityId, formId: form.id },
                      })
                    : build(form)
                }
              />
            ))}
          </Card>
        ) : (
          <ListState
            query={query}
            empty={
              <EmptyState
                icon="clipboard"
                title={words.none}
                action={owners.length > 0 ? words.newForm : null}
                onAction={() => setAdding(true)}
              />
            }
          />
        )}
        {forms.some(({ unopened }) => unopened > 0) ? <UnopenedNote /> : null}
        {query.data ? <IntakeNoForm communityId={communityId} forms={forms} /> : null}
      </Stack>
      <IntakeNewFormSheet
        communityId={communityId}
        forms={forms}
        open={isAdding}
        onClose={() => setAdding(false)}
      />
    </ManagePage>
  );
}
