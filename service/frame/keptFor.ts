/**
 * What an area keeps for a community, a person, the whole world …, made when it is first asked for:
 *
 *   const couponsOf = keptFor((community: StoredCommunity) => demoCoupons[community.handle] ?? []);
 *   keep(couponsOf(community), { id: nextId(), ...body });
 *
 * It lives as long as its owner, so a new demo world starts afresh.
 */
export function keptFor<Owner extends object, Kept>(make: (owner: Owner) => Kept): (owner: Owner) => Kept {
  const all = new WeakMap<Owner, Kept>();
  return (owner) => {
    if (!all.has(owner)) all.set(owner, make(owner));
    return all.get(owner)!;
  };
}

/** Adds a record to the end of its list and gives it back. */
export function keep<T>(list: T[], record: T): T {
  list.push(record);
  return record;
}
