import { sagaGroup } from "../saga/sagaGroup.ts";

export const avatarsSaga = sagaGroup("avatars", () => ({}));
