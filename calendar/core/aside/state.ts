/**
 * Holds the one flag that the aside reducer replaces.
 */
export interface AsideState {
  readonly isAsideExpanded: boolean;
}
