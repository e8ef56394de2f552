/** Of a control in a `group`: a mouse finds it by pointing at the group; a finger always sees it. */
export const SHOWN_ON_HOVER =
  "transition-opacity pointer-fine:not-group-hover:not-group-focus-within:opacity-0";
