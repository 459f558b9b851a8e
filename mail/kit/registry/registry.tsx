import { type ComponentType, createContext, type ReactNode, useContext, useState } from "react";

const OVERLOAD = "RegistryOverloadHMark";

/** Changes the part that a registry below or above it holds under the same name. */
interface Overload {
  $symbol: typeof OVERLOAD;
  overload: (base: unknown) => unknown;
}

type Parts = Record<string, unknown>;

function isOverload(entry: unknown): entry is Overload {
  return (
    (typeof entry === "object" || typeof entry === "function") &&
    entry !== null &&
    "$symbol" in entry &&
    entry.$symbol === OVERLOAD
  );
}

/** The replaceable parts of one block, by name. */
export class Registry {
  readonly id: string;
  /** Whether a registry of the same id further up wins over this one. */
  readonly overridable: boolean;
  private readonly entities: Parts = {};

  constructor({ id, overridable = true }: { id: string; overridable?: boolean }) {
    this.id = id;
    this.overridable = overridable;
  }

  set<P>(name: string, component: ComponentType<P>): this {
    this.entities[name] = component;
    return this;
  }

  /** Keeps a function that makes the part from the one that another registry holds. */
  extends<P>(name: string, overload: (base: ComponentType<P>) => ComponentType<P>): this {
    this.entities[name] = { $symbol: OVERLOAD, overload };
    return this;
  }

  fill(entries: Readonly<Parts>): this {
    Object.assign(this.entities, entries);
    return this;
  }

  get(name: string): unknown {
    return this.entities[name];
  }

  /** The live record: later changes show in it. */
  snapshot(): Parts {
    return this.entities;
  }

  /** A new registry of both; the other one's parts win. */
  merge(other?: Registry): Registry {
    const merged = new Registry(this).fill(this.entities);
    const entries = other?.snapshot() ?? {};
    for (const name of Object.keys(entries)) {
      merged.entities[name] = this.mergeEntities(merged.entities[name], entries[name]);
    }
    return merged;
  }

  mergeEntities(base: unknown, overriding: unknown): unknown {
    if (!isOverload(overriding) || !base) {
      return overriding;
    }
    if (isOverload(base)) {
      return {
        $symbol: OVERLOAD,
        overload: (part: unknown) => overriding.overload(base.overload(part)),
      };
    }
    return overriding.overload(base);
  }
}

type Registries = Readonly<Record<string, Registry>>;

export const registryContext = createContext<Registries>({});

function mergeRegistries(above: Registries, own: readonly Registry[]): Registries {
  const merged: Record<string, Registry> = { ...above };
  for (const registry of own) {
    const present = merged[registry.id];
    if (!present) {
      merged[registry.id] = registry;
    } else if (registry.overridable) {
      merged[registry.id] = registry.merge(present);
    } else {
      merged[registry.id] = present.merge(registry);
    }
  }
  return merged;
}

/** Provides the registries to a component and all below it, merged once with those from above. */
/* @__NO_SIDE_EFFECTS__ */
export function withRegistry(...own: Registry[]) {
  return <P extends object>(Component: ComponentType<P>): ComponentType<P> =>
    function WithRegistry(props: P) {
      const above = useContext(registryContext);
      const [registries] = useState(() => mergeRegistries(above, own));
      return (
        <registryContext.Provider value={registries}>
          <Component {...props} />
        </registryContext.Provider>
      );
    };
}

export function useRegistries(): Registries {
  return useContext(registryContext);
}

/**
 * The parts of the block `id`. The caller names their types, since it is the caller's block that
 * says what its parts take.
 */
export function useRegistry<BlockParts>(id: string): BlockParts;
export function useRegistry(id: string): unknown {
  const registry = useContext(registryContext)[id];
  if (!registry) {
    throw new Error(`No registry "${id}" is provided above`);
  }
  return registry.snapshot();
}

interface RegistryConsumerProps<BlockParts> {
  id: string;
  children: (parts: BlockParts) => ReactNode;
}

export function RegistryConsumer<BlockParts>({
  id,
  children,
}: RegistryConsumerProps<BlockParts>): ReactNode {
  return children(useRegistry<BlockParts>(id));
}

export { RegistryConsumer as ComponentRegistryConsumer, useRegistry as useComponentRegistry };
