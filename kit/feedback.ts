import { create } from 'zustand';

import { vibrate } from '@/device/haptics';
import { type SoundClip, soundClip } from '@/device/sound/soundClip';
import { storage } from '@/device/storage/storage';

const KEY = 'zelmora.feedback';

interface FeedbackPref {
  on: boolean;
  set: (on: boolean) => void;
}

export const useFeedbackPref = create<FeedbackPref>((set) => ({
  on: true,
  set: (on) => {
    set({ on });
    storage.set(KEY, on ? '1' : '0').catch(() => undefined);
  },
}));

const wanted = () => useFeedbackPref.getState().on;

async function pulse(kind: 'tap' | 'press') {
  try {
    await vibrate(kind);
  } catch {
    // No phone needs to shake for the app to work.
  }
}

/** A choice made, a step taken. */
export const tap = () => void (wanted() && pulse('tap'));

/** A main button pressed, a message sent. */
export const light = () => void (wanted() && pulse('press'));

/** Something important went well. Phones that do not know this pulse give the plain one. */
export function success() {
  if (!wanted()) return;
  try {
    vibrate('confirm').catch(() => pulse('press'));
  } catch {
    // As above.
  }
}

const popSound = require('../assets/pop.wav') as number;
let clip: SoundClip | null = null;
let broken = false;
let played = false;

function popClip() {
  if (clip || broken) return clip;
  try {
    clip = soundClip(popSound, 0.6);
  } catch {
    broken = true;
  }
  return clip;
}

async function playPop() {
  try {
    const sound = popClip();
    if (!sound) return;
    if (played) await sound.toStart().catch(() => undefined);
    sound.play();
    played = true;
  } catch {
    broken = true;
    clip = null;
  }
}

/** A reaction or a vote given: a pulse and a pop. */
export function pop() {
  if (!wanted()) return;
  void pulse('press');
  void playPop();
}

/** Called once, when the app starts: reads the choice, and loads the sound so that the first pop does not wait for it. */
export function startFeedback() {
  storage.get(KEY).then(
    (stored) => stored === '0' && useFeedbackPref.setState({ on: false }),
    () => undefined,
  );
  setTimeout(() => wanted() && popClip(), 1500);
}

export const selection = tap;
export const haptic = { light, selection: tap, success };
