import { Environment } from "../../core/runtime/environment.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { VornButton, type VornButtonProps, VornIcon } from "../../kit/wrappers/index.ts";
import type { SendMetric } from "../fields/fieldProps.ts";
import { copyToClipboard } from "../helpers/copyToClipboard.ts";

interface CopyEventLinkButtonProps {
  /** A path of the calendar. */
  link: string;
  notifySuccess: (notice: { message: string }) => void;
  sendMetric: SendMetric;
  buttonSize: VornButtonProps["size"];
  iconSize: number;
}

const getAddress = (link: string) => {
  const scheme = Environment.host.startsWith("//") ? window.location.protocol : "";
  return scheme + Environment.host + link;
};

export function CopyEventLinkButton(props: CopyEventLinkButtonProps) {
  const { link, notifySuccess, sendMetric, buttonSize, iconSize } = props;
  const copy = () => {
    if (copyToClipboard(getAddress(link))) {
      sendMetric("Скопирована ссылка на событие");
      notifySuccess({ message: Localizer.get("notifications", "copiedToClipboard") });
    }
  };
  return (
    <VornButton
      theme="clear"
      size={buttonSize}
      title={Localizer.get("grid", "copyEventLink")}
      onClick={copy}
    >
      <VornIcon>
        <SvgIcon glyph={SvgIcon.GLYPHS.link} width={iconSize} height={iconSize} />
      </VornIcon>
    </VornButton>
  );
}
