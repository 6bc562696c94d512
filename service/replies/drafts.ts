/*
 * Drafts a reply to a member's latest message and suggests lines to pick from. A draft is put
 * together from set phrases and from what the creator has answered or announced before, then kept
 * per thread, so asking again gives the same text unless a fresh one is wanted. The suggestions
 * draw on the same answers and announcements but build no draft.
 */
import type { AiReplyDraft, DraftLanguage, DraftTone } from '@/contract/replyDrafts';
import { mustHaveAi, scriptOf, spendAi } from '../creators/aiText';
import { disclaimerOf } from '../creators/compliance';
import { threadBy } from '../direct/dmThreads';
import { checkOneOf } from '../frame/checkField';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { mayManage, personBy } from '../world/access';
import { firstNameOf } from '../world/names';
import type { StoredThread } from '../world/StoredThread';
import { announcedFor, closestTo, lastAsked, repliesOf, sentencesOf } from './ownWords';

const THREAD = '/v1/communities/{communityId}/inbox/threads/{threadId}';

/** The local platform has no model: it puts the creator's own words between set phrases. */
const PHRASES = {
  en: {
    hello: ['Hi', 'Hello'],
    warm: 'I am really glad you asked.',
    more: ['Tell me a little more, so that I can answer properly.', 'What have you tried so far?'],
    brand: 'Thank you for the brief. My fee for this would be ₹___.',
    end: 'Write again if anything is unclear.',
  },
  hi: {
    hello: ['नमस्ते', 'हैलो'],
    warm: 'बहुत अच्छा किया जो पूछ लिया।',
    more: ['थोड़ा और बताइए, ताकि ठीक से जवाब दे सकूँ।', 'अब तक आपने क्या आज़माया है?'],
    brand: 'ब्रीफ़ के लिए शुक्रिया। इसके लिए मेरी फ़ीस ₹___ होगी।',
    end: 'कुछ समझ न आए तो फिर लिखिए।',
  },
  hinglish: {
    hello: ['Hi', 'Namaste'],
    warm: 'Bahut accha kiya jo pooch liya.',
    more: ['Thoda aur bataiye, taaki theek se jawab de sakoon.', 'Ab tak aapne kya try kiya hai?'],
    brand: 'Brief ke liye shukriya. Iske liye meri fees ₹___ hogi.',
    end: 'Kuch samajh na aaye to phir likhiye.',
  },
};

const TONES: DraftTone[] = ['like_me', 'warmer', 'shorter'];
const LANGUAGES: DraftLanguage[] = ['same', 'en', 'hi', 'hinglish'];

/**
 * The count of turns runs across all messages, tones and languages of a thread.
 */
const writtenFor = keptFor((_thread: StoredThread) => ({
  turns: 0,
  drafts: new Map<string, AiReplyDraft>(),
}));

on(`POST ${THREAD}/draft`, ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'inbox.manage');
  const thread = threadBy(community, path.threadId);
  const tone = body.tone ? checkOneOf(body, 'tone', TONES) : 'like_me';
  const wanted = body.language ? checkOneOf(body, 'language', LANGUAGES) : 'same';
  // Stands before the lookup below, so even a kept draft is given only to those who pass.
  mustHaveAi(world, me, community);
  const asked = lastAsked(thread);
  const question = asked?.body;
  if (!question) return refuse(409, 'drafts.unavailable', 'There are no words to answer');

  const written = writtenFor(thread);
  // The message id is part of the key, so a new message from the member gets a new draft.
  const key = `${asked.id} ${tone} ${wanted}`;
  const known = written.drafts.get(key);
  // Returned before spendAi, so a repeat uses up nothing. A fresh draft replaces the kept one
  // under the same key.
  if (known && !body.fresh) return known;
  return spendAi(community, () => {
    const language = wanted === 'same' ? scriptOf(question) : wanted;
    const say = PHRASES[language];
    // Goes 0, 1, 0, 1, to switch between the two greetings and the two follow-up questions.
    const turn = written.turns++ % 2;
    // Compares the question with earlier questions, not with their answers. A reply that followed
    // no member's message shares no words and drops out.
    const earlier = closestTo(question, repliesOf(community), (reply) => reply.asked?.body ?? '');
    // Earlier answers come before announcements, and the first in the right language is taken.
    const own = [...earlier.map(({ text }) => text), ...announcedFor(community, question)].find(
      (text) => scriptOf(text) === language,
    );
    // A thread with an enquiry gets the fee phrase even where own words would fit.
    const answer = thread.enquiryId ? say.brand : (own ?? say.more[turn]!);
    const hello = `${say.hello[turn]} ${firstNameOf(personBy(world, thread.memberId))}!`;
    const lines = {
      like_me: [hello, answer, say.end],
      warmer: [hello, say.warm, answer, say.end, '🙂'],
      shorter: sentencesOf(answer).slice(0, 2),
    };
    // Goes out beside the text, in "added", and is not part of the draft's own words.
    const disclaimer = disclaimerOf(community, me);
    const draft = {
      model: 'local-phrases',
      text: lines[tone].join(' '),
      question: sentencesOf(question).find((line) => line.endsWith('?')) ?? null,
      added: disclaimer ? [disclaimer] : [],
    };
    written.drafts.set(key, draft);
    return draft;
  });
});

on(`GET ${THREAD}/suggestions`, ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'inbox.manage');
  const question = lastAsked(threadBy(community, path.threadId))?.body ?? '';
  // Replies come newest first, a Map keeps that order and the sort is stable, so of two texts used
  // equally often the more recent one leads.
  const uses = new Map<string, number>();
  for (const { text } of repliesOf(community)) uses.set(text, (uses.get(text) ?? 0) + 1);
  return {
    quick: announcedFor(community, question)
      .filter((line) => line.length <= 48)
      .slice(0, 2),
    saved: [...uses.keys()].toSorted((a, b) => uses.get(b)! - uses.get(a)!).slice(0, 12),
  };
});
