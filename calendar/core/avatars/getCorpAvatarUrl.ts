import { AppConfig } from "../runtime/appConfig.ts";

/** The name goes in through a function: it may hold "$". */
export const getCorpAvatarUrl = ({ login, email }: { login?: string | undefined; email: string }) =>
  (AppConfig.urls.corpAvatars ?? "").replace(
    "{{login}}",
    () => login || (email.split("@")[0] ?? ""),
  );
