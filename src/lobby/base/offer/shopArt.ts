export const shopArt = (name: string): string => `hall:res/texture/shop/${name}`;
