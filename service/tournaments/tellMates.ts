/*
 * Tells the rest of a squad when a player is no longer in it, whether they withdrew or lost their
 * membership. The task compares the players who are here now with those of its last look, and
 * stops once the tournament has started or is not open.
 */
import type { TournamentSquad } from '@/contract/tournaments';
import { everySecond } from '../frame/everySecond';
import { hasCome } from '../frame/indiaDays';
import { keptFor } from '../frame/keptFor';
import { tournamentsOf } from './storedTournaments';
import { tell } from './tellPlayers';
import { playersIn, squadsIn } from './tournamentView';

/** Who was in it at the last look. */
const seenIn = keptFor((_squad: TournamentSquad) => ({ players: [] as TournamentSquad['players'] }));

/** One who withdraws, or is out of the community, leaves friends behind who can still find another player. */
everySecond((world) => {
  for (const community of world.communities)
    for (const tournament of tournamentsOf(community)) {
      if (tournament.status !== 'open' || hasCome(tournament.startsAt)) continue;
      for (const squad of squadsIn(community, tournament)) {
        // The first look finds an empty list, so nobody counts as gone.
        const seen = seenIn(squad);
        const here = playersIn(community, squad);
        const gone = seen.players.filter((player) => !here.includes(player)).map(({ ign }) => ign);
        // Saved before the early exit, so newcomers are watched too and a departure is told once.
        seen.players = here;
        if (gone.length === 0) continue;
        const names = gone.join(', ');
        const news = {
          en: `No longer in your squad: ${names}. Until the start, a friend can join with its code`,
          hi: `अब आपके स्क्वॉड में नहीं: ${names}। शुरू होने तक कोई दोस्त इसके कोड से जुड़ सकता है`,
        };
        tell(world, community, { ...tournament, squads: [{ ...squad, players: here }] }, news);
      }
    }
});
