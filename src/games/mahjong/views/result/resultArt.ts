export const resultArt = (name: string): string => `42092:res/texture/result/${name}`;
