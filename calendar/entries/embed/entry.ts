import "../olderWebViews.ts";
import "../../core/page/fonts.css";
import { catchPageErrors } from "../../core/monitoring/log/catchPageErrors.ts";

catchPageErrors();
