export const rescueArt = (name: string): string => `hall:res/texture/rescue/${name}`;
