import { useSelector } from "react-redux";
import { FormattedDescription } from "../../common/description/FormattedDescription.tsx";
import { getOrganizationMapUrl } from "../../common/people/urls.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { Link } from "../../kit/wrappers/index.ts";
import type { FieldProps } from "../fields/fieldProps.ts";
import { EventFormField } from "../rows/EventFormField.tsx";

export function EventLocationField({ selector, readOnly }: FieldProps) {
  const location = useSelector((state: CalendarState) => selector(state, "location"));
  const html = useSelector((state: CalendarState) => selector(state, "locationHtml")) ?? "";
  const uri = useSelector((state: CalendarState) => selector(state, "eventData")?.location?.uri);
  const mapUrl = getOrganizationMapUrl(uri);
  return (
    <EventFormField
      className="qa-LocationField"
      label={Localizer.get("event", "fieldTitle_location")}
      readOnly={readOnly}
      renderValue={() =>
        mapUrl ? (
          <Link url={mapUrl} target="_blank">
            <SvgIcon glyph={SvgIcon.GLYPHS.zqMaps} width={16} height={16} /> {location}
          </Link>
        ) : (
          <FormattedDescription html={html} />
        )
      }
    />
  );
}
