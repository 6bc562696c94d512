/** How the answer form presents itself. */
export interface IntakeAnswerDisplay {
  /** The form is this step of so many in the flow that opened it. */
  step?: number;
  of?: number;
  /** The member may leave it unanswered. */
  skip?: boolean;
  /** In place of the form's own title. */
  title?: string;
  /** A short line that leads in. */
  word?: string;
  crumb?: string;
  /** The label of the button that sends the answers and goes on. */
  next?: string;
}

/** A purchase that waits for answers. */
interface IntakeResume {
  /** The forms that are due, in the order in which they are asked. */
  formIds: string[];
  action: () => void;
  display?: IntakeAnswerDisplay;
}

let held: IntakeResume | null = null;

export const holdIntakeResume = (resume: IntakeResume) => void (held = resume);

/** What waits for this form, if anything does. */
export const intakeResumeFor = (formId: string) => (held?.formIds.includes(formId) ? held : null);

export const dropIntakeResume = () => void (held = null);
