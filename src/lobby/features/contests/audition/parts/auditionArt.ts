export const auditionArt = (name: string): string => `hall:res/texture/auditionRank/${name}`;
