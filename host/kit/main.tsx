import { createRoot } from "react-dom/client";
import "../../mail/kit/Theme/look.css";
import { Showcase } from "../../mail/kit/showcase/Showcase.tsx";
import { MessagePlugins } from "../../mail/viewer/plugins/showcase.tsx";

const app = document.getElementById("app");
if (app) {
  createRoot(app).render(
    <Showcase>
      <MessagePlugins />
    </Showcase>,
  );
}
