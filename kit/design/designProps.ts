import type { ButtonProps } from '../buttons/Button';
import type { StepItem } from '../rows/StepLine';

/** More properties for a page's buttons, by the name of each button's callback. */
export type ButtonOverrides<Name extends string = string> = Partial<Record<Name, Partial<ButtonProps>>>;

/** The callbacks of a page's buttons, and what its caller lays over them. */
export type DesignButtons<Name extends string> = Partial<Record<Name, ButtonProps['onPress']>> & {
  buttons?: ButtonOverrides<Name>;
};

/** Spread last, so that the caller wins: `<Button title={pay} {...buttonOf(props, 'onPay')} />`. */
export const buttonOf = <Name extends string>(
  props: DesignButtons<NoInfer<Name>>,
  name: Name,
): Partial<ButtonProps> => ({ onPress: props[name], ...props.buttons?.[name] });

/** With `onStep` each step can be pressed, and tells its place. */
export const stepsOf = (steps: readonly StepItem[], onStep?: (at: number) => void) =>
  onStep ? steps.map((step, at) => ({ ...step, onPress: () => onStep(at) })) : steps;
