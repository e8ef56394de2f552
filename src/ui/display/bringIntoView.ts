/** The `ref` of something that may appear out of sight. It scrolls no further than it has to. */
export const bringIntoView = (appeared: HTMLElement | null) => appeared?.scrollIntoView({ block: "nearest" });
