import type { TournamentSquad } from '@/contract/tournaments';
import { everySecond } from '../frame/everySecond';
import { keptFor } from '../frame/keptFor';
import { tournamentsOf } from './storedTournaments';
import { tell } from './tellPlayers';
import { takesPlayers } from './tournaments';
import { playersIn, squadsIn } from './tournamentView';

/** Of whose leaving a squad knows, by their membership. */
const toldOf = keptFor((_squad: TournamentSquad) => new Set<string>());

/** While a friend can still fill in, a squad hears that one of its players has left the community. */
everySecond((world) => {
  for (const community of world.communities)
    for (const tournament of tournamentsOf(community).filter(takesPlayers))
      for (const squad of squadsIn(community, tournament)) {
        const here = playersIn(community, squad);
        const told = toldOf(squad);
        for (const { membershipId, alias } of squad.players.filter((player) => !here.includes(player))) {
          if (told.has(membershipId)) continue;
          told.add(membershipId);
          tell(
            world,
            community,
            { ...tournament, squads: [squad] },
            {
              en: `${alias} has left your squad. A friend can join with your code.`,
              hi: `${alias} अब आपके स्क्वॉड में नहीं हैं। कोई दोस्त आपके कोड से जुड़ सकता है।`,
            },
          );
        }
      }
});
