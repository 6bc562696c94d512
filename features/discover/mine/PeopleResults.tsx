import { View } from 'react-native';

import type { MineSearchPerson } from '@/contract/mineSearch';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { toHref } from '@/shell/toHref';
import type { Strings } from '@/strings/Strings';

import { ResultRow, type ResultsProps } from './ResultRow';
import type { MineSearchAuthor } from './useMineSearch';

interface PeopleResultsProps extends ResultsProps {
  people: readonly MineSearchPerson[];
  onPostsBy: (author: MineSearchAuthor) => void;
}

function roleWord({ kind, role, name, alias }: MineSearchPerson, words: Strings['shell']['find']) {
  if (kind === 'creator') return words.roleCreator;
  if (kind === 'team')
    return Object.entries(words.roles).find(([key]) => key === role)?.[1] ?? words.roleTeam;
  return alias && alias !== name ? alias : words.roleMember;
}

export function PeopleResults({
  people,
  term,
  first,
  showCommunity,
  onPostsBy,
  onOpened,
}: PeopleResultsProps) {
  const { mineSearch, shell } = useStrings();
  const words = shell.find;
  const router = useWarmRouter();
  if (!people.length) return null;
  return (
    <View>
      <SectionLabel first={first} text={words.peopleN(people.length)} />
      <Card kind="list">
        {people.map((person) => {
          const { kind, name, membershipId, communityId } = person;
          const author = kind === 'member' && membershipId ? { membershipId, communityId, name } : null;
          return (
            <ResultRow
              key={`${communityId} ${membershipId ?? name}`}
              theme={person.communityTheme}
              leading={<PersonPhoto size={48} name={name} uri={publicAssetUrl(person.avatarKey)} />}
              text={person.isMe ? `${name} · ${words.you}` : name}
              term={term}
              meta={[roleWord(person, words), showCommunity && person.communityName]}
              label={name}
              act={author ? words.postsVerb : mineSearch.open}
              onPress={() => {
                if (author) return onPostsBy(author);
                onOpened?.();
                router.push(toHref(`/(app)/community/${communityId}/about`));
              }}
            />
          );
        })}
      </Card>
    </View>
  );
}
