export const newPlayerArt = (name: string): string => `hall:res/texture/newPlayers/${name}`;
