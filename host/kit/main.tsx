/*
 * Renders the showcase blocks of mail and calendar as one React tree into the element with id
 * `app`, and does nothing when the document has no such element.
 */
import { createRoot } from "react-dom/client";
import "../../mail/kit/Theme/look.css";
import { CommonBlocks } from "../../calendar/common/showcase/CommonBlocks.tsx";
import { CalendarBlocks } from "../../calendar/kit/showcase/Showcase.tsx";
import { Showcase } from "../../mail/kit/showcase/Showcase.tsx";
import { MessagePlugins } from "../../mail/viewer/plugins/showcase.tsx";

const app = document.getElementById("app");
if (app) {
  createRoot(app).render(
    <Showcase>
      <MessagePlugins />
      <CalendarBlocks />
      <CommonBlocks />
    </Showcase>,
  );
}
