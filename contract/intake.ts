/** What a form belongs to. Each owner has one form at most; a consult's owner id is the community's. */
export type IntakeOwnerType =
  | 'product'
  | 'booking_type'
  | 'consult'
  | 'report_type'
  | 'program'
  | 'group'
  | 'event'
  | 'batch';

export interface IntakeOwner {
  ownerType: IntakeOwnerType;
  ownerId: string;
}

export type IntakeWhen = 'before_pay' | 'after_pay';

export type IntakeFieldType =
  | 'text'
  | 'long_text'
  | 'place'
  | 'number'
  | 'date'
  | 'time'
  | 'choice'
  | 'multi_choice'
  | 'toggle'
  | 'upload'
  | 'photos';

/** One question. */
export interface IntakeField {
  /** Unique in its form, and the same for as long as the question exists. */
  key: string;
  type: IntakeFieldType;
  label: string;
  required: boolean;
  hint?: string;
  /** Only for "choice" and "multi_choice". */
  options?: string[];
  /** Neighbours with the same section stand under one heading. */
  section?: string;
  /** Always so for "photos". */
  sensitive?: boolean;
  /** The detail of the member's profile that the question asks for. */
  profileKey?: string;
}

/** Questions that a member answers before or after paying for something, or joining it. */
export interface IntakeForm extends IntakeOwner {
  id: string;
  title: string;
  when: IntakeWhen;
  fields: IntakeField[];
  hasSensitive: boolean;
  /** 0 for all but the team. */
  answerCount: number;
  /** The reader's own latest answer; null while they owe one. */
  myAnswerId: string | null;
}

/** Dates are "2026-03-09", times "19:05", files their asset ids. */
export type IntakeValue = string | number | boolean | string[];

/** By the key of the question. */
export type IntakeValues = Record<string, IntakeValue>;

export interface IntakeAnswerItem extends Pick<IntakeField, 'key' | 'label' | 'type' | 'required'> {
  value: IntakeValue | null;
  /** Its sender has taken the files back. */
  deleted?: boolean;
  section: string | null;
}

/** What one member answered, with the questions as they stood then. */
export interface IntakeAnswer {
  id: string;
  /** False until someone of the team has opened it; missing counts as opened. */
  opened?: boolean;
  updatedAt: string;
  memberName: string | null;
  alias: string | null;
  memberAvatarKey: string | null;
  /** What it was given for. A consult chat has no title. */
  forItem: { kind: string; title: string | null; at: string } | null;
  items: IntakeAnswerItem[];
  /** Only for the member who sent them: nobody works by them, and no money is asked back. */
  canDeleteFiles?: boolean;
}

type FormContent = Pick<IntakeForm, 'title' | 'when' | 'fields'>;

export interface IntakeEndpoints {
  '/v1/communities/{communityId}/intake-forms': {
    /** All whose answers the reader may see, with how many of them nobody has opened. */
    get: { answer: { forms: (IntakeForm & { unopened: number })[] } };
    post: { body: IntakeOwner & FormContent; answer: IntakeForm };
  };
  '/v1/communities/{communityId}/intake-owners/{ownerType}/{ownerId}': {
    /** With an order of goods, or a call, `myAnswerId` is what was told for that one; else it stands for the next. */
    get: { query: { orderId?: string }; answer: { form: IntakeForm | null } };
  };
  '/v1/communities/{communityId}/intake-forms/{formId}': {
    get: { answer: IntakeForm };
    /** `fieldsSeen`: as they stood when `fields` was sent. What colleagues save until it arrives stays. */
    patch: { body: Partial<FormContent> & { fieldsSeen?: IntakeField[] }; answer: IntakeForm };
  };
  '/v1/communities/{communityId}/intake-forms/{formId}/answers': {
    get: { answer: { answers: IntakeAnswer[] } };
    post: { body: { answers: IntakeValues; uploadIds: string[]; orderId?: string }; answer: { id: string } };
  };
  '/v1/communities/{communityId}/intake-forms/{formId}/answers/mine': {
    get: { answer: { answer: IntakeAnswer | null } };
  };
  /** For the team, and for the member who gave it. */
  '/v1/communities/{communityId}/intake-answers/{answerId}': { get: { answer: IntakeAnswer } };
  /** For the member who sent them. */
  '/v1/communities/{communityId}/intake-answers/{answerId}/files': { delete: { answer: IntakeAnswer } };
  '/v1/communities/{communityId}/intake-answers/{answerId}/opened': { post: { answer: { opened: true } } };
}
