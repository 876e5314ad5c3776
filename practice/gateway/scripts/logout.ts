import type { Scripts } from './Script';

/** Whether the player has asked for the end of his account: 0 when not. */
export const logout: Scripts = { 7766: () => 'respLogoutStatus|status=0' };
