interface NamedPlace {
  participantName: string | null;
  displayName?: string | null;
  alias: string;
}

const parentOf = ({ displayName, alias }: NamedPlace) => displayName ?? alias;

export const ownNameOf = (place: NamedPlace) => place.participantName ?? parentOf(place);

/** Names the places of a class. Two children of one name have their parents behind it: money and marks are theirs alone. */
export function namesIn(places: readonly NamedPlace[]) {
  const folded = (name: string | null) => name?.trim().toLowerCase();
  return (place: NamedPlace) => {
    const { participantName } = place;
    const name = ownNameOf(place);
    const hasNamesake = places.some(
      (other) =>
        folded(other.participantName) === folded(participantName) && parentOf(other) !== parentOf(place),
    );
    return participantName !== null && hasNamesake ? `${name} (${parentOf(place)})` : name;
  };
}
