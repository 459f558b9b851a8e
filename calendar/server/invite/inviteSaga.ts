import { sagaGroup } from "../saga/sagaGroup.ts";

export const inviteSaga = sagaGroup("invite", () => ({}));
