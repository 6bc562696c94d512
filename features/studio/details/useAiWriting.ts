/*
 * Turns a creator's facts and chosen chips into a description written by the platform's AI. Facts
 * and choices are held as state; a write trims them, maps the choices to a single style and sends
 * the request. The answer ends as a draft, a sign that a paid plan is needed, or an error text.
 * Once a draft exists, another choice writes it anew.
 */
import { useRef, useState } from 'react';

import type { AiDescribeRequest } from '@/contract/ai';
import { ApiError } from '@/core/api/ApiError';
import { useErrorText } from '@/core/api/useErrorText';
import { aiDescribe } from '@/features/posts/ai/aiTexts';

export interface Choices {
  language: 'en' | 'hi';
  tone: 'simple' | 'festive';
  length: 'short' | 'longer';
}

/** The platform takes one style: Hindi goes before the length, the length before the tone. */
export function styleFor({ language, tone, length }: Choices): AiDescribeRequest['style'] {
  if (language === 'hi') return 'hindi';
  return length === 'short' ? 'short' : tone;
}

/** The facts, the choices and the draft of one description. */
export function useAiWriting(communityId: string, kind: string, name: string) {
  const explain = useErrorText();
  const [facts, setFacts] = useState('');
  const [choices, setChoices] = useState<Choices>({ language: 'en', tone: 'simple', length: 'longer' });
  const [draft, setDraft] = useState('');
  const [busy, setBusy] = useState(false);
  const [error, setError] = useState('');
  const [needsPro, setNeedsPro] = useState(false);
  // Numbers the requests: with two under way only number 2 may touch the state, so busy stays true
  // until the newest one is answered.
  const calls = useRef(0);
  const hasFacts = facts.trim().length >= 3;

  // The choices come in as an argument because the state still holds the old ones in the render
  // where a chip was pressed.
  const write = async (chosen = choices) => {
    if (!hasFacts) return;
    const call = ++calls.current;
    setBusy(true);
    setError('');
    const body = { kind, name: name.trim(), facts: facts.trim(), style: styleFor(chosen) };
    // A failure becomes a value here, so that an outdated failure is dropped by the same check as
    // an outdated text.
    const answer = await aiDescribe(communityId, body).catch((failure: unknown) => ({ failure }));
    // A slow answer to earlier choices would stand under the wrong chips.
    if (call !== calls.current) return;
    setBusy(false);
    if ('text' in answer) setDraft(answer.text);
    else if (answer.failure instanceof ApiError && answer.failure.code === 'plan.pro_required')
      setNeedsPro(true);
    else setError(explain(answer.failure as Error));
  };
  const choose = (change: Partial<Choices>) => {
    const chosen = { ...choices, ...change };
    setChoices(chosen);
    if (draft) void write(chosen);
  };
  return {
    facts,
    setFacts,
    hasFacts,
    choices,
    choose,
    draft,
    busy,
    error,
    needsPro,
    // The wrapper keeps a press event from arriving as the choices.
    write: () => void write(),
  };
}
