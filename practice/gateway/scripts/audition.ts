import type { Scripts } from './Script';

/** The player's score in the audition for the televised match. */
export const audition: Scripts = { 7776: () => 'MatchScoreInfo|matchscore=0;' };
