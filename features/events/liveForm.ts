/** A live session is an online event: its form is the event form. */
export const LIVE_FORM_PATH = '/(app)/community/[id]/events/manage/new';

export const liveFormHref = (id: string, title?: string) => ({
  pathname: LIVE_FORM_PATH,
  params: { id, kind: 'online', ...(title && { title }) },
});

export const liveFormPath = (id: string) => `/(app)/community/${id}/events/manage/new?kind=online`;
