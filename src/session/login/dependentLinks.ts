/**
 * Links that have to begin anew when the player has logged in again, by their names. The service behind such a link
 * puts its restart here; it is called after every login but the link's own.
 */
export const dependentLinks = new Map<string, () => void>();
