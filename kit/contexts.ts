import { createContext, useContext } from 'react';

/** Component kinds that draw as cards: a page sets two of them further apart than other blocks. */
export const CARD_BLOCKS = new Set<unknown>();

/** True inside a card: nested surfaces, rows and fields take their in-card look. */
export const InCardContext = createContext(false);
export const useInCard = () => useContext(InCardContext);

/** What floats here: a sheet, a menu of actions, or nothing. */
export type PopupKind = 'sheet' | 'menu' | null;
export const PopupContext = createContext<PopupKind>(null);
export const usePopupKind = () => useContext(PopupContext);

/** True inside a sheet that is drawn in the canvas colour, with cards on it as on a page. */
export const SheetCanvasContext = createContext(false);
export const useSheetCanvas = () => useContext(SheetCanvasContext);

/** True on popups and sheets, where surfaces are drawn sunk: on a canvas they stay raised. */
export function useOnPopup() {
  const canvas = useSheetCanvas();
  return useContext(PopupContext) !== null && !canvas;
}

/** True inside a field box: the input there draws no box of its own. */
export const InFieldBoxContext = createContext(false);
export const useInFieldBox = () => useContext(InFieldBoxContext);

/** The label over a field, by which screen readers name the input under it. */
export const FieldLabelContext = createContext<string | undefined>(undefined);

/** The width of the column that a page holds its body to; its top bar keeps to it, too. */
export const BarWidthContext = createContext<number | undefined>(undefined);

/** True inside a form row or cell. */
export const InFormRowContext = createContext(false);
export const useInFormRow = () => useContext(InFormRowContext);

/** True directly in a form card, which keeps room around its rows. */
export const InFormCardContext = createContext(false);
export const useInFormCard = () => useContext(InFormCardContext);

/** True in large forms, whose fields are lines instead of filled boxes. */
export const LargeFormContext = createContext(false);
export const useLargeForm = () => useContext(LargeFormContext);

/** True where icons stand plain instead of on tinted tiles. */
export const PlainIconsContext = createContext(false);
export const usePlainIcons = () => useContext(PlainIconsContext);

/** True where money marks are plain icons instead of tinted discs. */
export const PlainMoneyMarksContext = createContext(false);
export const usePlainMoneyMarks = () => useContext(PlainMoneyMarksContext);

/** True on the money gradient. */
export const OnMoneyContext = createContext(false);

/** What a row is about: its small buttons say it after their own word, "Join, Tadka Table". */
export const RowTitleContext = createContext<{ id: string; words: string } | null>(null);

/** The height of an action bar's buttons; false outside a bar. */
export const BarButtonContext = createContext<number | false>(false);

/** Sets the hint that a row of buttons draws once above them. */
export const RowHintContext = createContext<((hint: string | null) => void) | null>(null);

/** Stacks the buttons of a row; offered while they stand side by side. */
export const RowOverflowContext = createContext<(() => void) | null>(null);

/** True where primary buttons are flat instead of a gradient. */
export const OffGradientContext = createContext(false);

/** The line height of mini buttons' labels. */
export const MiniLineContext = createContext(18);

/** Whether a form shows the hints of its fields, and what shows them. */
export const HintGateContext = createContext<{ shown: boolean; reveal: () => void } | null>(null);

/** While a creator looks at the community as a member would. */
export const PreviewScopeContext = createContext<{ label: string; exit: () => void } | null>(null);
export const usePreviewScope = () => useContext(PreviewScopeContext);

/** "page" where content stands on the page's own ground, "raised" on a card, sheet or menu. */
export function useLayer(): 'page' | 'raised' {
  const inCard = useInCard();
  const onPopup = useOnPopup();
  return inCard || onPopup ? 'raised' : 'page';
}
