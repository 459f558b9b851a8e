/*
 * Draws the settings panel over a real store and checks that saving sends the one setting its user
 * changed, though another arrived from elsewhere after the panel was opened.
 */
import { act } from "preact/test-utils";
import { expect, it } from "vitest";
import { drawInStore } from "../../common/drawInStore.fixture.tsx";
import { setDateConfig } from "../../core/dates/dates.ts";
import { settingsActions } from "../../core/settings/actions.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { Settings } from "./Settings.tsx";

const UPDATE = settingsActions.updateSettings.type;

it("sends only what its user has changed, whatever another device has changed meanwhile", async () => {
  await Localizer.load("en");
  setDateConfig({});
  const { store, actions } = drawInStore(<Settings close={() => {}} location={location} />);
  const press = (name: string) =>
    act(() => document.querySelector<HTMLElement>(`.qa-Settings ${name}`)?.click());
  const oldSettings = store.getState().settings.toObject();
  const newSettings = { remindUndecided: !oldSettings.remindUndecided };
  // Comes after the drawing, so the form still holds the old `remindUndecided`.
  act(
    () => void store.dispatch(settingsActions.updateSettingsSuccess({ newSettings, oldSettings })),
  );
  press(".qa-SettingsMisc-ShowWeekends input");
  press(".qa-Settings-Save");
  // `values` has to match as a whole: if `remindUndecided` were sent as well, the check would
  // fail.
  const values = { showWeekends: !oldSettings.showWeekends };
  await expect
    .poll(() => actions)
    .toContainEqual(
      expect.objectContaining({ payload: expect.objectContaining({ values }), type: UPDATE }),
    );
});
