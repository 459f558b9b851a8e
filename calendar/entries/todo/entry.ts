import "../olderWebViews.ts";
import "../../../mail/kit/Theme/look.css";
import "../../core/page/page.css";
import { catchPageErrors } from "../../core/monitoring/log/catchPageErrors.ts";

catchPageErrors();
