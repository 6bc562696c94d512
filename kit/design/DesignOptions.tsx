import { ChooseOne } from '../choices/ChooseOne';
import { Option } from '../choices/Option';

export interface OptionItem {
  h: string;
  on?: boolean;
  /** Under the label. */
  m?: string;
  m2?: string;
  m3?: string;
}

interface DesignOptionsProps<Item extends OptionItem> {
  optItems: readonly Item[];
  onPressOpt?: (item: Item, at: number) => void;
  /** The line under an option's label; its `m` otherwise. */
  metaOf?: (item: Item) => string | undefined;
}

/** The choices of a page that is told what to show. Pressing the chosen one says nothing. */
export function DesignOptions<Item extends OptionItem>(props: DesignOptionsProps<Item>) {
  const { optItems, onPressOpt, metaOf } = props;
  return (
    <ChooseOne>
      {optItems.map((item, at) => (
        <Option
          key={at}
          title={item.h}
          meta={metaOf ? metaOf(item) : item.m}
          on={item.on ?? false}
          onPress={onPressOpt && (() => (item.on ? undefined : onPressOpt(item, at)))}
        />
      ))}
    </ChooseOne>
  );
}
