/*
 * Lists the things that are sold, each with how many questions it asks and when, and leads on to
 * two places: a press on the row opens the builder, the button on its right the answers. Each row
 * reads its own form by owner, and both ways out pass through `leave`, so that a surrounding sheet
 * can close first.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { IntakeOwnerType } from '@/contract/intake';
import { useStrings } from '@/core/locale/useStrings';
import { intakeByOwnerQuery } from '@/core/queries/intake';
import { Button } from '@/kit/buttons/Button';
import { FormCard } from '@/kit/fields/FormCard';
import { Row } from '@/kit/rows/Row';

import { useOpenBuilder } from './owners';

interface Owner {
  id: string;
  name: string;
  /** Nobody pays for it: people are asked when they join. */
  free?: boolean;
}

interface IntakeEntryProps {
  communityId: string;
  ownerType: IntakeOwnerType;
  owners: readonly Owner[];
  title?: string;
  /** Closes the sheet that this stands in, then goes. */
  leave?: (go: () => void) => void;
}

/** In the editor of what is sold: its questions, and what was answered. */
export function IntakeEntry({ owners, title, ...rest }: IntakeEntryProps) {
  const words = useStrings().intake.entry;
  return (
    <FormCard title={title ?? words.title} footer={words.footer}>
      {owners.map((owner) => (
        <OwnerRow key={owner.id} owner={owner} {...rest} />
      ))}
    </FormCard>
  );
}

/**
 * The default where there is no sheet to close: it goes straight away.
 */
const atOnce = (go: () => void) => go();

type OwnerRowProps = Omit<IntakeEntryProps, 'owners' | 'title'> & { owner: Owner };

function OwnerRow({ communityId, ownerType, owner, leave = atOnce }: OwnerRowProps) {
  const router = useRouter();
  const { intake } = useStrings();
  const openBuilder = useOpenBuilder(communityId);
  const form = useQuery(intakeByOwnerQuery(communityId, ownerType, owner.id)).data?.form;
  // Order matters: a free owner is asked on joining whatever its form says, and a report type
  // before paying even if its form says otherwise. The last case also covers an owner without a
  // form, but the row then shows no timing at all.
  const when = owner.free
    ? intake.builder.whenJoining
    : form?.when === 'before_pay' || ownerType === 'report_type'
      ? intake.entry.beforePay
      : intake.entry.afterPay;
  // The answers button appears from the first answer on. A `free` of false is passed as undefined,
  // so the builder's timing is marked as fixed only for a free owner.
  return (
    <Row
      chevron
      wrap
      title={owner.name}
      meta={form ? `${intake.entry.questions(form.fields.length)} · ${when}` : intake.entry.none}
      style={{ paddingHorizontal: 0, paddingVertical: 0 }}
      right={
        form && form.answerCount > 0 ? (
          <Button
            variant="mini"
            title={intake.entry.answers(form.answerCount)}
            onPress={() =>
              leave(() =>
                router.push({
                  pathname: '/community/[id]/intake/answers',
                  params: { id: communityId, formId: form.id },
                }),
              )
            }
          />
        ) : null
      }
      onPress={() =>
        leave(() =>
          openBuilder({ ownerType, id: owner.id, name: owner.name, fixedWhen: owner.free || undefined }),
        )
      }
    />
  );
}
