/**
 * Turns the name of an event's form into its parts and back, with the constructor as the one place
 * that judges them. A wrong prefix, view or mode empties all the parts at once: view and mode
 * become null, the id 0, the four getters answer false and the text is empty.
 */
const PREFIX = "eventform";
const VIEWS = { POPUP: "popup", PAGE: "page" } as const;
const MODES = { CREATE: "create", EDIT: "edit" } as const;

type FormView = (typeof VIEWS)[keyof typeof VIEWS];
type FormMode = (typeof MODES)[keyof typeof MODES];

const find = <Value extends string>(table: Record<string, Value>, text: string | undefined) =>
  Object.values(table).find((value) => value === text) ?? null;

/** The name of an event's form: "eventform:page:edit:42". */
export class EventFormId {
  static readonly VIEWS = VIEWS;
  static readonly MODES = MODES;

  readonly isValid: boolean;
  readonly formView: FormView | null;
  readonly formMode: FormMode | null;
  /** 0 for none. */
  readonly eventId: number | string;

  private constructor(prefix?: string, view?: string, mode?: string, eventId?: number | string) {
    const formView = find(VIEWS, view);
    const formMode = find(MODES, mode);
    this.isValid = prefix === PREFIX && formView !== null && formMode !== null;
    this.formView = this.isValid ? formView : null;
    this.formMode = this.isValid ? formMode : null;
    // Keeps the type it was given: "42" out of a name, 42 if `fromParams` got a number.
    this.eventId = (this.isValid && eventId) || 0;
  }

  static fromParams(view: FormView, mode: FormMode, eventId?: number | string): EventFormId {
    return new EventFormId(PREFIX, view, mode, eventId);
  }

  /** Any other form's name gives an id that is not valid. */
  static fromId(text: string): EventFormId {
    return new EventFormId(...text.split(":"));
  }

  toString(): string {
    // An id of 0 is filtered out, so a new event's popup is "eventform:popup:create", without a
    // last colon.
    return this.isValid
      ? [PREFIX, this.formView, this.formMode, this.eventId].filter(Boolean).join(":")
      : "";
  }

  get isCreateForm(): boolean {
    return this.formMode === MODES.CREATE;
  }

  get isEditForm(): boolean {
    return this.formMode === MODES.EDIT;
  }

  get isPageForm(): boolean {
    return this.formView === VIEWS.PAGE;
  }

  get isPopupForm(): boolean {
    return this.formView === VIEWS.POPUP;
  }

  /** A new event has no id. */
  isFormForEvent(id?: number | string | null): boolean {
    // Compared as numbers, since one side may be the text "42" and the other 42.
    return this.isCreateForm ? !id : this.isEditForm && Number(id) === Number(this.eventId);
  }
}
