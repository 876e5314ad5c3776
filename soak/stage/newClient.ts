type Client = typeof import('../openPage');

let pages = 0;

/** The client keeps its state in its modules, so each page loads them anew: an address of its own does that. */
export const newClient = (): Promise<Client> => import(/* @vite-ignore */ `./page.mjs?${++pages}`);
