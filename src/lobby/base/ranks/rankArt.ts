/** The address of a picture that the contests share: medals, the stage and its podium, a night-blue plate. */
export const rankArt = (name: string): string => `hall:res/texture/ranks/${name}`;
