/*
 * Draws the cards that ask the reader to do a task. The plain body shows chips, steps and a
 * footer; the video card puts a band above that same body, so a change to the body reaches both.
 * The voice card is built apart, with a microphone and sound bars in place of steps.
 */
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import { Grad } from '@/kit/pictures/Grad';

import type { HubBodyProps } from '../../frame/hubBody';
import type { Acted, Priced } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import type { HubStep } from '../../kit/actions/stepsOf';
import { StepsSection } from '../../kit/actions/StepsSection';
import { HubBand } from '../../kit/pictures/HubBand';
import { SoundBars } from '../../kit/pictures/SoundBars';
import { useHubGradient } from '../../kit/pictures/useHubGradient';
import { HubChips } from '../../kit/text/HubChips';
import { HubSection, HubSide } from '../../kit/text/HubSection';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';

/**
 * The part that both kinds of task share. The text goes to the left of the footer.
 */
interface Sent extends HubHeadData, Acted {
  /** How many have sent theirs. */
  sent?: string | null;
}

/**
 * A task may carry a price, and then the footer shows it instead of `sent`.
 */
export interface TaskData extends Sent, Priced {
  chips: readonly string[];
  steps: readonly HubStep[];
}

/**
 * Has no price, so `sent` always gets its place in the footer when it is given.
 */
export interface VoiceTaskData extends Sent {
  words: readonly string[];
}

/**
 * The whole `data` object serves as the head, while the chips go in as the head's children.
 */
export const TaskBody = ({ data }: HubBodyProps<TaskData>) => (
  <>
    <HubTop head={data}>
      <HubChips items={data.chips} />
    </HubTop>
    <StepsSection steps={data.steps} />
    <HubFooter price={data.price} left={data.sent} action={data.action} />
  </>
);

export const VideoAnalysisChannel = (props: HubBodyProps<TaskData>) => (
  <>
    <HubBand icon="video" height={64} />
    <TaskBody {...props} />
  </>
);

/**
 * A fixed pattern that is the same for every task and comes from no recording. The tallest bar is
 * 22, which fits the height of 30 it is drawn in.
 */
const VOICE = [6, 10, 16, 8, 20, 12, 7, 15, 22, 9, 13, 6, 18, 11, 8, 14, 20, 7, 12, 9, 6, 15];

export function VoiceTaskChannel({ data }: HubBodyProps<VoiceTaskData>) {
  const colors = useHubGradient();
  return (
    <>
      <HubTop head={data} />
      <HubSection gap={10}>
        <HubSide
          thumb={
            <View style={styles.disc}>
              <Grad colors={colors} angle={135} />
              <KitIcon name="mic" size={26} color="#FFFFFF" cut="none" />
            </View>
          }
        >
          <SoundBars heights={VOICE} height={30} barWidth={3} gap={2} />
        </HubSide>
        <HubChips items={data.words} />
      </HubSection>
      <HubFooter left={data.sent} action={data.action} />
    </>
  );
}

/**
 * The gradient fills a square view, so `overflow: 'hidden'` with a radius of 29, half of 58, is
 * what makes it a disc.
 */
const styles = StyleSheet.create({
  disc: {
    width: 58,
    height: 58,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 29,
    overflow: 'hidden',
  },
});
