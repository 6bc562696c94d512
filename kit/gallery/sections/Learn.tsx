/*
 * Shows the pieces of the learning pages in the order a page might use them: a head with tabs,
 * list rows, a card with prices, tags and steps, a note, options, and fields with choices. Two
 * states run through it. The tab is shared by both tab bars and the options, and the day by the
 * week and the row of choices under it. Everything else is fixed sample content, with the week's
 * letters following the locale.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { useLocale } from '@/core/locale/useLocale';

import { Button } from '../../buttons/Button';
import { LBar } from '../../learn/LBar';
import { LCard } from '../../learn/LCard';
import { LCardTitle } from '../pieces/learn/LCardTitle';
import { LChoice } from '../pieces/learn/LChoice';
import { LChoices } from '../pieces/learn/LChoices';
import { LDisc } from '../../learn/LDisc';
import { LField } from '../pieces/learn/LField';
import { LHead } from '../../learn/LHead';
import { LKicker } from '../pieces/learn/LKicker';
import { LList } from '../../learn/LList';
import { LNote } from '../../learn/LNote';
import { LOption } from '../pieces/learn/LOption';
import { LPrice } from '../pieces/learn/LPrice';
import { LRow } from '../../learn/LRow';
import { LRuns } from '../../learn/LRuns';
import { LStepLabel } from '../pieces/learn/LStepLabel';
import { LStepList } from '../../learn/LStepList';
import { LSteps4 } from '../pieces/learn/LSteps4';
import { LTabs } from '../pieces/learn/LTabs';
import { LTag } from '../pieces/learn/LTag';
import type { GallerySection } from '../GallerySection';
import { useSampleWords } from '../sampleWords';

const line = { flexDirection: 'row', flexWrap: 'wrap', gap: 8, alignItems: 'center' } as const;
const tones = ['blue', 'gold', 'green', 'grey', 'red'] as const;
/**
 * Indexed by locale, so a further locale needs a row of its own here. Both rows run Monday to
 * Sunday, which lets a chosen index mean the same day in either language.
 */
const days = {
  en: ['M', 'T', 'W', 'T', 'F', 'S', 'S'],
  hi: ['सो', 'मं', 'बु', 'गु', 'शु', 'श', 'र'],
};
const nothing = () => undefined;

function Samples() {
  const { topic, name, join, title, follow, meta, amount, hint, body } = useSampleWords();
  // Holds a tab key, not an index; '0' is the first of the keys built below.
  const [tab, setTab] = useState('0');
  // An index from 0 to 6 for the week. The second row of choices has only three that follow it, so
  // 2 lights both the Wednesday and the third choice, while 5 lights a day and none of those
  // three.
  const [day, setDay] = useState(2);
  const week = days[useLocale()];
  // Keys are positions as strings, so the same list can serve the tabs and the options, and a
  // press in either place stores a key that both understand.
  const tabs = [topic, follow, name].map((label, at) => ({ key: String(at), label }));
  // The rows range from a plain one that opens something to one that wraps, aligned to the top,
  // with a bar beneath. In the card only the green tag is big, and of the three steps only the
  // current one has a press handler. The days are keyed by index because their letters repeat, T
  // and S in English, and would make duplicate keys. The last choice is always on and has no
  // handler, so it stays lit whatever day is picked.
  return (
    <>
      <LHead title={title} accent={topic} subtitle={meta} purpose={body} />
      <LTabs options={tabs} value={tab} onChange={setTab} />
      <LList>
        <LRow
          leading={<LDisc icon="cal" />}
          label={topic}
          title={title}
          meta={meta}
          chevron
          onPress={nothing}
        />
        <LRow
          leading={<LDisc icon="play" size={40} color="#0EA5E9" />}
          title={title}
          metas={[meta, hint]}
          right={<LTag label={follow} tone="gold" />}
        />
        <LRow
          top
          wrap
          leading={<LDisc icon="book" size={40} />}
          title={title}
          meta={body}
          under={<LBar value={0.6} style={{ marginTop: 10 }} />}
          right={<Button variant="mini" title={follow} onPress={nothing} />}
        />
      </LList>
      <LCard pad>
        <LKicker text={topic} icon="cal" />
        <LCardTitle text={title} />
        <View style={line}>
          <LPrice text={amount} big />
          <LPrice text={amount} />
          {tones.map((tone) => (
            <LTag key={tone} label={topic} tone={tone} big={tone === 'green'} />
          ))}
        </View>
        <LBar value={0.85} scarce />
        <LSteps4 steps={4} on={2} />
        <LStepList
          steps={[
            { title, meta, state: 'done' },
            { title: join, meta: hint, state: 'now', onPress: nothing },
            { title: name, state: 'next' },
          ]}
        />
        <LTabs inset options={tabs} value={tab} onChange={setTab} />
      </LCard>
      <LNote>
        <LRuns parts={[`${topic} `, amount, ` ${meta}`]} />
      </LNote>
      <View>
        <LStepLabel text={topic} flush />
        <View role="radiogroup" style={{ gap: 8 }}>
          {tabs.map(({ key, label }) => (
            <LOption
              key={key}
              icon="book"
              title={label}
              trailing={amount}
              selected={key === tab}
              onPress={() => setTab(key)}
            />
          ))}
        </View>
      </View>
      <LList>
        <LField label={topic} value={title} hint={hint} />
        <LField
          label={name}
          value={amount}
          muted
          right={<LTag label={follow} tone="grey" />}
          onPress={nothing}
        />
        <LField label={topic}>
          <View style={{ gap: 10, paddingTop: 8 }}>
            <LChoices days>
              {week.map((label, at) => (
                // eslint-disable-next-line react/no-array-index-key
                <LChoice key={at} square label={label} on={at === day} onPress={() => setDay(at)} />
              ))}
            </LChoices>
            <LChoices>
              {[topic, follow, join].map((label, at) => (
                <LChoice key={label} label={label} on={at === day} onPress={() => setDay(at)} />
              ))}
              <LChoice label={name} on />
            </LChoices>
          </View>
        </LField>
      </LList>
    </>
  );
}

/**
 * Hands over the component itself, not a rendered element, so its hooks run only once something
 * renders it.
 */
export const section: GallerySection = { title: 'Learn', Samples };
