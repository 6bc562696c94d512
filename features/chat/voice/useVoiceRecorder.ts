import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useAhead } from '@/core/launch/useAhead';
import type { VoiceRecording } from '@/device/sound/recordVoice';

import type { VoiceTake } from './VoiceTake';

const POLL_MS = 250;

interface Options {
  maxMs: number;
  /** Begins the file's name. */
  prefix?: string;
  /** Gets the take of a recording that ended by itself at `maxMs`. */
  onLimit: (take: VoiceTake) => void;
  /** Gets the take of a recording that was running when its page was left; without this it is dropped. */
  onLeft?: (take: VoiceTake) => void;
}

export const canRecordVoice = () => true;

export const loadRecording = () => import('./recording');

/** By then somebody has recorded: its code is here. */
const takeOf = async (uri: string, ms: number, prefix: string) =>
  (await loadRecording()).takeOf(uri, ms, prefix);

/** Records one voice note at a time. */
export function useVoiceRecorder({ maxMs, prefix = 'voice', onLimit, onLeft }: Options) {
  const [recording, setRecording] = useState(false);
  const [ms, setMs] = useState(0);
  const running = useRef<VoiceRecording>(null);
  const starting = useRef<ReturnType<typeof begin>>(null);
  const isGone = useRef(false);
  const lastMs = useRef(0);
  useAhead(loadRecording);

  function end() {
    const ended = running.current;
    running.current = null;
    setRecording(false);
    setMs(0);
    return ended;
  }

  const limit = useRef(onLimit);
  useEffect(() => {
    limit.current = onLimit;
  }, [onLimit]);
  async function atLimit(uri: string | null) {
    if (end() && uri) limit.current(await takeOf(uri, lastMs.current, prefix));
  }

  async function begin(): Promise<'denied' | 'failed' | null> {
    try {
      const device = await loadRecording();
      if (isGone.current) return null;
      if (!(await device.mayRecord())) return 'denied';
      device.stopAllPlayback();
      lastMs.current = 0;
      running.current = await device.recordVoice(maxMs, (uri) => void atLimit(uri));
      if (isGone.current) await cancel();
      else setRecording(true);
      return null;
    } catch {
      return 'failed';
    }
  }

  /** Pressed again before the microphone is on, it is still one recording. */
  function start() {
    if (starting.current) return starting.current;
    const begun = begin().finally(() => (starting.current = null));
    starting.current = begun;
    return begun;
  }

  async function stop(): Promise<VoiceTake | null> {
    const ended = end();
    if (!ended) return null;
    const length = Math.max(lastMs.current, ended.length());
    const uri = await ended.stop().catch(() => null);
    return uri ? takeOf(uri, length, prefix) : null;
  }

  const cancel = async () =>
    void (await end()
      ?.stop()
      .catch(() => null));

  useEffect(() => {
    if (!recording) return undefined;
    const clock = setInterval(() => {
      if (!running.current) return;
      lastMs.current = running.current.length();
      setMs(lastMs.current);
    }, POLL_MS);
    return () => clearInterval(clock);
  }, [recording]);

  // Nobody hears a microphone that stays on behind a closed page.
  const leave = useEffectEvent(async () => {
    isGone.current = true;
    const ended = running.current;
    running.current = null;
    const uri = await ended?.stop().catch(() => null);
    if (uri) onLeft?.(await takeOf(uri, lastMs.current, prefix));
  });
  useEffect(() => {
    isGone.current = false;
    return () => void leave();
  }, []);

  return { recording, ms: recording ? ms : 0, start, stop, cancel };
}
