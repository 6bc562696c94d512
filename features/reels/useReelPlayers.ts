import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { createStore, type StoreApi } from 'zustand';

import { openPlayer } from '@/device/sound/player/openPlayer';
import type { Player, PlayerEvent } from '@/device/sound/player/Player';

import { planPlayers, playerWindow, type ReelPlayItem } from './playerWindow';

type ReelPlayerState = 'loading' | 'ready' | 'error';

interface FilmState {
  status: ReelPlayerState;
  /** Seconds. */
  at: number;
  length: number;
}

/** A reel's player, and what is known of its film. */
export interface ReelFilm {
  url: string;
  player: Player;
  state: StoreApi<FilmState>;
}

const AHEAD_BUFFER_S = 4;

function openFilm(url: string): ReelFilm {
  const state = createStore<FilmState>(() => ({ status: 'loading', at: 0, length: 0 }));
  const onEvent = (event: PlayerEvent) => {
    if (event.type === 'ready') state.setState({ status: 'ready', length: event.length });
    else if (event.type === 'time') state.setState({ at: event.at });
    else if (event.type === 'failure') state.setState({ status: 'error' });
    else if (event.type === 'waiting') state.setState({ status: event.isWaiting ? 'loading' : 'ready' });
  };
  const player = openPlayer(url, onEvent, { loop: true, muted: true, ahead: AHEAD_BUFFER_S });
  return { url, player, state };
}

/** What follows the "?" is signed anew with every answer: the film is the same. */
const addressOf = ({ url = '' }: ReelPlayItem) => url.split('?', 1).join('');

const oneMore = (id: string) => (attempts: Record<string, number>) => ({
  ...attempts,
  [id]: (attempts[id] ?? 0) + 1,
});

/** The players of the reel on screen and of those around it, by the reel's id. Only the active one plays. */
export function useReelPlayers(
  items: readonly ReelPlayItem[],
  index: number,
  activeId: string | null,
  muted: boolean,
) {
  const [films, setFilms] = useState<ReadonlyMap<string, ReelFilm>>(() => new Map());
  const [attempts, setAttempts] = useState<Record<string, number>>({});
  const pool = useRef(new Map<string, ReelFilm & { id: string }>());
  const leaving = useRef<ReelFilm[]>([]);
  const wanted = new Map(
    playerWindow(items, index).map((item) => [
      `${item.id} ${addressOf(item)} ${attempts[item.id] ?? 0}`,
      item,
    ]),
  );

  const fill = useEffectEvent((want: string[]) => {
    const { create, release } = planPlayers([...pool.current.keys()], want);
    if (!create.length && !release.length) return;
    for (const key of release) {
      leaving.current.push(pool.current.get(key)!);
      pool.current.delete(key);
    }
    for (const key of create) {
      const { id, url } = wanted.get(key)!;
      pool.current.set(key, { id, ...openFilm(url!) });
    }
    setFilms(new Map([...pool.current.values()].map((film) => [film.id, film])));
  });
  const keys = [...wanted.keys()].join('|');
  useEffect(() => fill(keys ? keys.split('|') : []), [keys]);

  // By now no page shows them any more.
  useEffect(() => {
    const shown = new Set([...films.values()].map(({ player }) => player));
    for (const { player } of leaving.current.splice(0)) if (!shown.has(player)) player.close();
  }, [films]);

  useEffect(() => {
    films.forEach(({ player }, id) => {
      const plays = id === activeId;
      player.mute(!plays || muted);
      if (plays) player.play();
      else player.pause();
    });
  }, [films, activeId, muted]);

  const addresses = [...wanted.values()].map(({ url }) => url).join('|');
  // The address of a film that failed may have run out: it opens anew once its reel brings another one.
  useEffect(() => {
    const open = new Set(addresses.split('|'));
    const ends = [...films].map(([id, { url, state }]) => {
      const renew = () => {
        if (state.getState().status === 'error' && !open.has(url)) setAttempts(oneMore(id));
      };
      renew();
      return state.subscribe(renew);
    });
    return () => ends.forEach((end) => end());
  }, [films, addresses]);

  useEffect(() => {
    const [held, left] = [pool.current, leaving.current];
    return () => {
      for (const { player } of [...held.values(), ...left.splice(0)]) player.close();
      held.clear();
    };
  }, []);

  return {
    films,
    /** Opens a film anew that has failed. */
    reopen: (id: string) => setAttempts(oneMore(id)),
  };
}
