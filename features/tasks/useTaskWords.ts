import { useStrings } from '@/core/locale/useStrings';
import { useCurrentNiche } from '@/shell/niche/useNicheExample';

/** Sports communities speak of clips; where one studies, the empty list says so. */
export function useTaskWords() {
  const { tasks } = useStrings();
  const niche = useCurrentNiche();
  if (niche === 'sports') {
    const { toReview, ask, sent, empty, emptyBody } = tasks.clips;
    return { toReview, setTask: ask, sentCount: sent, emptyCreator: empty, emptyCreatorBody: emptyBody };
  }
  const { toReview, setTask, sentCount, emptyCreator } = tasks;
  const isStudying = !niche || niche === 'other' || niche === 'exam_prep';
  const emptyCreatorBody = isStudying ? tasks.emptyCreatorBody : tasks.emptyCreatorBodyPlain;
  return { toReview, setTask, sentCount, emptyCreator, emptyCreatorBody };
}
