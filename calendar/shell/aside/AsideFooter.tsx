import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { getFields, now } from "../../core/dates/dates.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import styles from "./AsideFooter.module.css";
import { AsideLang } from "./AsideLang.tsx";
import { AsideTimezone } from "./AsideTimezone.tsx";

export function AsideFooter() {
  // Read from a plain object at render, not from the store, so a change in it doesn't by itself
  // draw the footer anew. The language choice appears only if the domain's config turns it on.
  const { urls, domainConfig } = AppConfig;
  return (
    <footer className={styles.wrap}>
      <a
        className={`${styles.link} qa-AsideFooter-Help`}
        href={urls.help}
        target="_blank"
        rel="noopener noreferrer"
        onClick={() => AnalyticsCounter.sendImmediate(["Левая колонка", "клик на помощь"])}
      >
        {Localizer.get("header", "userPopupLink_help")}
      </a>
      <a className={`${styles.link} qa-AsideFooter-Mobile`} href="/?touch=1">
        {Localizer.get("aside", "mobile")}
      </a>
      <div className={styles.choices}>
        <AsideTimezone />
        {domainConfig.enableLangSwitcher && <AsideLang />}
      </div>
      <div className={styles.notice}>
        © {getFields(now()).year} <a href={urls.zelmar}>{Localizer.get("common", "company")}</a>
      </div>
    </footer>
  );
}
