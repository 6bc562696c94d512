import { useState } from 'react';
import { View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { SelectTile } from '@/kit/choices/SelectTile';
import { FormRow } from '@/kit/fields/FormRow';
import { SearchField } from '@/kit/fields/SearchField';
import { Sheet } from '@/kit/sheet/Sheet';

import { PLATFORM } from './createTicket';

/** From this many communities on they can be searched. */
const MANY = 7;

interface TargetFieldProps {
  value: string;
  communities: readonly Pick<MyCommunity, 'id' | 'name'>[];
  onPick: (target: string) => void;
}

/** Who should help: the platform's own people, or the creator of a community. */
export function TargetField({ value, communities, onPick }: TargetFieldProps) {
  const { formsEvents, help, shell } = useStrings();
  const [isOpen, setOpen] = useState(false);
  const [typed, setTyped] = useState('');
  const wanted = typed.trim().toLowerCase();
  const pick = (target: string) => {
    onPick(target);
    setOpen(false);
  };
  const name = communities.find(({ id }) => id === value)?.name ?? shell.help.fromSupport;
  return (
    <>
      <FormRow label={help.to} value={name} onPress={communities.length ? () => setOpen(true) : undefined} />
      <Sheet open={isOpen} title={help.to} onClose={() => setOpen(false)}>
        <View role="radiogroup" style={{ gap: 8, paddingBottom: 16 }}>
          <SelectTile
            selected={value === PLATFORM}
            title={shell.help.fromSupport}
            subtitle={formsEvents.platformMeta}
            onPress={() => pick(PLATFORM)}
          />
          {communities.length >= MANY ? (
            <SearchField placeholder={formsEvents.searchCommunities} value={typed} onChangeText={setTyped} />
          ) : null}
          {communities
            .filter((community) => community.name.toLowerCase().includes(wanted))
            .map((community) => (
              <SelectTile
                key={community.id}
                selected={community.id === value}
                title={community.name}
                subtitle={help.toCreator}
                onPress={() => pick(community.id)}
              />
            ))}
        </View>
      </Sheet>
    </>
  );
}
