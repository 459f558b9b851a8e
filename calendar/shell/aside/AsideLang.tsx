/*
 * Offers the languages of the domain and changes the language by leaving the page. The typed text
 * is persisted first, then the way back is built, and the page goes to the portal once the flush
 * is done.
 */
import { LinkSelect } from "../../common/controls/LinkSelect.tsx";
import { flushBeforeLeaving } from "../../core/persistence/flush.ts";
import { formPersistFlag } from "../../core/persistence/formPersistFlag.ts";
import { queryParams, toSearch } from "../../core/router/queryParams.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Session } from "../../core/runtime/session.ts";
import { Localizer } from "../../core/texts/Localizer.ts";

/** The portal keeps the language; it leads back to this address. */
async function changeLanguage(lang: string): Promise<void> {
  // First: the typed text must come back with the address.
  formPersistFlag.persist();
  const { origin, pathname } = window.location;
  // The picked language is spread last, so it replaces one already in the query: with "en" picked,
  // ?lang=ru&a=1 comes back with lang=en and a=1.
  const retpath = `${origin}${pathname}${toSearch({ ...queryParams.getAll(), lang })}`;
  const search = toSearch({ intl: lang, sk: AppConfig.sk, retpath });
  // If this rejects, the next line isn't reached and the page stays where it is.
  await flushBeforeLeaving();
  window.location.assign(`${AppConfig.urls.portalSetLang}${search}`);
}

export const AsideLang = () => (
  <LinkSelect
    cls="qa-AsideLang"
    val={Session.locale}
    onChange={(lang) => changeLanguage(String(lang))}
  >
    {AppConfig.domainConfig.availableLanguages?.map((lang) => (
      <LinkSelect.Item key={lang} val={lang} cls="qa-AsideLang-Item">
        {Localizer.find("aside", `lang_${lang}`)}
      </LinkSelect.Item>
    ))}
  </LinkSelect>
);
