/** An app on the phone has no tabs. */
export const tellOtherTabs = (_account: string | null) => undefined;

export const onOtherTabs = (_hear: (account: string | null) => void) => undefined;

export const startAnew = () => undefined;
