import { ampm } from '@/core/format/callTime';

/** "22:00" is "10 pm", "07:05" is "7:05 am"; in Hindi as people say it. */
export const shortClock = (clock: string) => ampm(clock);
