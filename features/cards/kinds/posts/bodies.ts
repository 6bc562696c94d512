/*
 * Maps each kind of post to its body, wrapped by `hubPair`.
 */
import { hubPair } from '../../frame/hubBody';
import { Horoscope } from './HoroscopeCard';
import { Itinerary } from './ItineraryCard';
import { MarketNoteChannel } from './MarketNoteCard';
import { RecipeChannel } from './RecipeCard';
import { StreamAlertChannel } from './StreamAlertCard';
import { WordOfDayChannel } from './WordOfDayCard';

/**
 * The keys name the kinds, so renaming one changes what a lookup finds, even with the component
 * untouched.
 */
export const bodies = {
  horoscope: hubPair(Horoscope),
  itinerary: hubPair(Itinerary),
  marketNote: hubPair(MarketNoteChannel),
  recipe: hubPair(RecipeChannel),
  streamAlert: hubPair(StreamAlertChannel),
  wordOfDay: hubPair(WordOfDayChannel),
};
