/** What the links service says of a link. */
export type QuellNode = StringNode | UserNode | ImageNode | ListNode;

export interface StringNode {
  type: "string";
  value: string;
  strike?: boolean;
  color?: string;
  action?: { event: string; type: string; url: string };
}

export interface UserNode {
  type: "user";
  login: string;
  /** Missing until somebody has asked for the person's name. */
  value?: Person | undefined;
}

export interface ImageNode {
  type: "image";
  src: string;
}

export interface ListNode {
  type: "list";
  value: QuellNode[];
  separator?: string;
}

export interface Person {
  name: string;
  lastName?: string;
  isDismissed?: boolean;
}

/** The answer for one address. */
export type QuellItem = (StringNode | ListNode) & {
  /** An incomplete one will get better. */
  completed: boolean;
  /** Milliseconds; the service sends seconds. */
  ttl: number;
  /** When it arrived. */
  now: number;
};
