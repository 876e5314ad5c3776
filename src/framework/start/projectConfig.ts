const MODE = { DEBUG: 0, RELEASE: 1 } as const;

/** How the running client was built. */
export const ProjectConfig = { MODE, mode: MODE.DEBUG as number };
