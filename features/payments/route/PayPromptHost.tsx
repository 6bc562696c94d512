import { BuyerStateSheet } from './BuyerStateSheet';
import { PlayChoiceSheet } from './PlayChoiceSheet';
import { useBuyerState } from './useBuyerState';
import { answerChoice, answerState, usePayPrompt } from './usePayPrompt';

/** Draws the questions that a checkout asks on its way. */
export function PayPromptHost() {
  const { state, choice } = usePayPrompt();
  const remembered = useBuyerState();
  const pickState = (code: string) => {
    remembered.set(code);
    answerState(code);
  };
  return (
    <>
      <PlayChoiceSheet
        open={choice !== null}
        options={choice?.options ?? []}
        playImage={choice?.image ?? null}
        onPick={answerChoice}
        onClose={() => answerChoice(null)}
      />
      <BuyerStateSheet
        open={state !== null}
        selected={remembered.state}
        onPick={pickState}
        onClose={() => answerState(null)}
      />
    </>
  );
}
