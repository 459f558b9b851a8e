import type { ReactNode } from "react";
import "./showcase.css";

/** One block of the kit. */
export function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <section className="Showcase-Section" id={title}>
      <h2 className="Showcase-Title">{title}</h2>
      {children}
    </section>
  );
}

/** The values of one property side by side. */
export function Row({ title, children }: { title: string; children: ReactNode }) {
  return (
    <div className="Showcase-Row">
      <div className="Showcase-Name">{title}</div>
      <div className="Showcase-Samples">{children}</div>
    </div>
  );
}
