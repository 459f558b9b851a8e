import { createModelsApi } from "./models/createModelsApi.ts";
import { isNotNullObject, type ModelsApi } from "./models/ModelsApi.ts";
import type { AvatarData, Contact, TransportConfig } from "./types.ts";

type AvatarAddedHandler = (avatar: AvatarData) => void;

const textOf = (value: unknown) => (typeof value === "string" ? value : undefined);

/** Loads avatars from the mail server, for hosts that lend the viewer a transport. */
export class AvatarsService {
  /** Every avatar found so far, by key. */
  readonly avatars: Record<string, AvatarData> = {};
  private readonly transport: ModelsApi;
  private readonly requests = new Map<string, Promise<AvatarData | undefined>>();
  private readonly onAvatarAddedHandlers = new Set<AvatarAddedHandler>();

  constructor(
    transportConfig: TransportConfig,
    private readonly keyGetter: (contact: Contact) => string,
  ) {
    this.transport = createModelsApi(transportConfig);
  }

  /** Gives nothing when the server knows no avatar; the next call asks again. */
  getAvatar = async (contact: Contact): Promise<AvatarData | undefined> => {
    const key = this.keyGetter(contact);
    return this.avatars[key] ?? this.requests.get(key) ?? this.request(key);
  };

  onAvatarAdded(handler: AvatarAddedHandler): void {
    this.onAvatarAddedHandlers.add(handler);
  }

  offAvatarAdded(handler: AvatarAddedHandler): void {
    this.onAvatarAddedHandlers.delete(handler);
  }

  private triggerOnAvatarAdded(avatar: AvatarData): void {
    for (const handler of this.onAvatarAddedHandlers) {
      handler(avatar);
    }
  }

  private request(key: string): Promise<AvatarData | undefined> {
    const request = this.load(key);
    this.requests.set(key, request);
    request.then((avatar) => {
      this.requests.delete(key);
      if (avatar) {
        this.triggerOnAvatarAdded(avatar);
      }
    });
    return request;
  }

  private async load(key: string): Promise<AvatarData | undefined> {
    try {
      const [result] = await this.transport.request([
        { name: "recipients", params: { recipientsIds: [key] } },
      ]);
      const found = isNotNullObject(result?.data) ? result.data[key] : undefined;
      if (isNotNullObject(found)) {
        this.avatars[key] = {
          color: textOf(found.color),
          monogram: textOf(found.mono),
          url: textOf(found.url),
        };
      }
    } catch {
      // The transport has retried and logged; whoever asks again may have more luck.
    }
    return this.avatars[key];
  }
}
