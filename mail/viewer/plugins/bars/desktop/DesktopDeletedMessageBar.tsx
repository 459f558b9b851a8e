/*
 * Gives the bar of a deleted message its desktop look. The class replaces nothing but the view, so
 * the rest of its behaviour comes from `DeletedMessageBar`, and the view reports clicks through
 * the handler it gets as a prop.
 */
import { useContext } from "react";
import { ExternalsContext } from "../../../contexts.tsx";
import { withPlatform } from "../../../withPlatform.tsx";
import { CloseButton } from "../blocks/MessageViewerBar.tsx";
import { ComponentTouch, DeletedMessageBar, type DeletedViewProps } from "../DeletedMessageBar.tsx";
import { DesktopNotice } from "./DesktopNotice.tsx";

export class DesktopDeletedMessageBar extends DeletedMessageBar {
  /**
   * Means the constant at the end of the module. It is read when a bar is constructed, by which
   * time the module has run and the constant is set.
   */
  override readonly View = View;
}

/**
 * The bar's one action is to close it, so the action handler sits on the close button.
 */
function ComponentDesktop({ className, onActionClick }: DeletedViewProps) {
  const { jsI18n } = useContext(ExternalsContext);
  return (
    <DesktopNotice className={className} text={jsI18n("messageDeleted")}>
      <CloseButton aria-label={jsI18n("barDeletedClose")} onClick={onActionClick} />
    </DesktopNotice>
  );
}

const View = withPlatform(ComponentDesktop, ComponentTouch);
