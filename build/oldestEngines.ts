/** The oldest browsers in which the client runs, as the README names them. */
export const oldestEngines = ['chrome92', 'safari15.4'];
