/*
 * Picks the control for adding a video meeting from the domain's configuration and the user's
 * rights, and hands its props on unchanged.
 */
import { useSelector } from "react-redux";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { isVideoControlEnabled } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { EventParlocamField } from "../video/EventParlocamField.tsx";
import { EventVideoField } from "../video/EventVideoField.tsx";
import type { FieldProps } from "./fieldProps.ts";

/** Adds a video meeting, of a service to choose where there are two. */
export function VideoRow(props: FieldProps) {
  const { enableParlocam, enableZoom } = AppConfig.domainConfig;
  // Asked before the early return below, because hooks have to run in the same order on each
  // render.
  const hasChoice = useSelector((state: CalendarState) =>
    isVideoControlEnabled(state, AppConfig.user.login),
  );
  if (!enableParlocam) {
    return null;
  }
  // Zoom being enabled isn't enough: a user without the video control gets the single-service
  // field.
  return enableZoom && hasChoice ? (
    <EventVideoField {...props} />
  ) : (
    <EventParlocamField {...props} />
  );
}
