/** A person's entry in the people directory. */
export interface PersolithCard {
  first_name: string;
  last_name: string;
  position: string;
  persolith_url: string;
  avatar?: string;
  dep?: { name: string };
  gap?: { name?: string; time?: string; url?: string };
  gaps?: { startTs: string; endTs: string; type: string }[];
  gender?: string;
  office?: string;
  workMode?: string;
  work_email?: string;
  last_office?: { ago?: string; office?: string };
  /** Where his desk stands on the map of the office. */
  table?: { url?: string; number?: string | number };
  /** When he was last seen in an office; told to the mobile application. */
  availability?: { updated_at?: string | number; office_name?: string };
  phones?: { mobile?: string | number; work?: string | number };
}
