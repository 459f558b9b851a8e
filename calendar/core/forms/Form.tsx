import {
  createContext,
  type FormEvent,
  type ReactNode,
  useContext,
  useLayoutEffect,
  useReducer,
  useRef,
  useState,
  useSyncExternalStore,
} from "react";
import { useSelector, useStore } from "react-redux";
import { appHistory } from "../router/appHistory.ts";
import { destroy, initialize, submitSucceeded } from "./actions.ts";
import { FormBox } from "./FormBox.tsx";
import { LeadsAway } from "./LeadsAway.ts";
import {
  getFormValues,
  getInitialValues,
  hasSubmitSucceeded,
  isPristine,
  type StateWithForms,
} from "./selectors.ts";
import { Submission } from "./submission.ts";

export interface FormProps<Values extends object, Result> {
  /** The form's name in the store. */
  form: string;
  /** Taken when the store holds none of this form; they may come late. */
  initialValues: Values | undefined;
  onSubmit: (values: Values) => Promise<Result> | Result;
  /** When it gives a promise the submission lasts as long. */
  onSubmitSuccess?: ((result: Result) => unknown) | undefined;
  /**
   * No error is given when the submission was only stopped. The form may have been left meanwhile: then
   * the store may hold the next one of its name.
   */
  onSubmitFail?: ((error: unknown, wasLeft: boolean) => void) | undefined;
  /** The form goes while its submission still waits: that won't run any more. */
  onLeave?: ((values: Values) => void) | undefined;
  /** Runs after each change of the values. */
  onChange?: ((values: Values, previous: Values) => void) | undefined;
  destroyOnUnmount?: boolean;
  children: ReactNode;
}

const SubmissionContext = createContext<Submission | null>(null);

const mounted = new Map<string, Submission>();

/** Of a form that is on the screen, for those outside of it. */
export const getSubmission = (form: string): Submission | undefined => mounted.get(form);
export const submit = (form: string): void => void getSubmission(form)?.submit();

/** Draws its content once the store holds the form's values, and gives it to the fields within. */
export function Form<Values extends object, Result = void>(props: FormProps<Values, Result>) {
  const { form, initialValues, destroyOnUnmount = true, children } = props;
  const store = useStore<StateWithForms>();
  const isReady = useSelector((state: StateWithForms) => Boolean(getInitialValues(state, form)));
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const latest = useRef(props);
  const [held, setSubmission] = useState(() => new Submission(form));
  let submission = held;
  if (held.form !== form) {
    submission = new Submission(form);
    setSubmission(submission);
  }

  useLayoutEffect(() => {
    latest.current = props;
  });

  useLayoutEffect(() => {
    // The store itself is asked: a form of this name that just went took its values along.
    if (initialValues && !getInitialValues(store.getState(), form)) {
      store.dispatch(initialize(form, initialValues));
      // The store's own word comes after the browser has painted: the form would flicker.
      redraw();
    }
  });

  useLayoutEffect(() => {
    submission.run = async (wasLeft) => {
      const values = getFormValues<Values>(store.getState(), submission.form);
      if (!values) {
        return;
      }
      let result: Result;
      try {
        result = await latest.current.onSubmit(values);
      } catch (error) {
        latest.current.onSubmitFail?.(error, wasLeft());
        return;
      }
      if (wasLeft()) {
        return;
      }
      // First: who leaves in answer must not be asked about unsaved changes.
      store.dispatch(submitSucceeded(submission.form, values));
      await latest.current.onSubmitSuccess?.(result);
    };
    mounted.set(submission.form, submission);
    return () => {
      if (mounted.get(submission.form) === submission) {
        mounted.delete(submission.form);
      }
    };
  }, [store, submission]);

  // Leaving wouldn't stop it, and would lose what was typed if the server refuses.
  const leadsAway = useContext(LeadsAway);
  useLayoutEffect(
    () =>
      appHistory.block(
        (next) =>
          submission.getStatus().isSending &&
          !hasSubmitSucceeded(store.getState(), form) &&
          leadsAway(next),
      ),
    [store, form, submission, leadsAway],
  );

  useLayoutEffect(() => {
    let previous = getFormValues<Values>(store.getState(), form);
    return store.subscribe(() => {
      const values = getFormValues<Values>(store.getState(), form);
      const before = previous;
      previous = values;
      if (values && before && values !== before) {
        latest.current.onChange?.(values, before);
      }
    });
  }, [store, form]);

  useLayoutEffect(
    () => () => {
      const values = getFormValues<Values>(store.getState(), form);
      if (submission.isWaiting && values) {
        latest.current.onLeave?.(values);
      }
      submission.end();
      if (destroyOnUnmount) {
        store.dispatch(destroy(form));
      }
    },
    [store, form, submission, destroyOnUnmount],
  );

  return isReady ? (
    <SubmissionContext.Provider value={submission}>
      <FormBox submission={submission}>{children}</FormBox>
    </SubmissionContext.Provider>
  ) : null;
}

export function useSubmission(): Submission {
  const submission = useContext(SubmissionContext);
  if (!submission) {
    throw new Error("A field or a button stands outside of its form");
  }
  return submission;
}

/** The form around: for its buttons and its form element. */
export function useForm() {
  const submission = useSubmission();
  const { form } = submission;
  const { isSubmitting, isSending, isValid } = useSyncExternalStore(
    submission.subscribe,
    submission.getStatus,
  );
  const pristine = useSelector((state: StateWithForms) => isPristine(state, form));
  const handleSubmit = (event?: FormEvent): void => {
    event?.preventDefault();
    void submission.submit();
  };
  return {
    form,
    handleSubmit,
    submitting: isSubmitting,
    /** Ends before the submission when the server doesn't answer: then the form may be left. */
    held: isSending || submission.isWaiting,
    pristine,
    valid: isValid,
  };
}
