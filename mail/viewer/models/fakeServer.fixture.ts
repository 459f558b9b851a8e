import { vi } from "vitest";
import type { ModelRequest } from "./ModelsApi.ts";

export interface FakeRequest {
  url: string;
  headers: Record<string, string>;
  body: unknown;
  options: RequestInit;
}

type Answer = (request: FakeRequest) => Response | Promise<Response>;

/** Stands in for the platform's `fetch` and keeps what was sent. */
export function fakeServer(answer: Answer): FakeRequest[] {
  const requests: FakeRequest[] = [];
  vi.stubGlobal("fetch", async (url: string, options: RequestInit = {}) => {
    // As the platform does, it refuses what cannot travel in a header.
    const headers = Object.fromEntries(
      new Request("http://x", { headers: options.headers }).headers,
    );
    const { body } = options;
    const request = {
      url,
      headers,
      body: typeof body === "string" ? JSON.parse(body) : body,
      options,
    };
    requests.push(request);
    return answer(request);
  });
  return requests;
}

/** Answers every sent model with what `resultOf` gives for it. */
export function fakeModels(resultOf: (model: ModelRequest) => unknown): FakeRequest[] {
  return fakeServer(({ options }) => {
    const { models }: { models: ModelRequest[] } = JSON.parse(String(options.body));
    return Response.json({ models: models.map(resultOf) });
  });
}
