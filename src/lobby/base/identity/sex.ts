import { UserData } from '#session/userData';

export const Sex = { man: 1, woman: 2 } as const;

/** Some servers send the character "1" in the number's place. */
export const isMan = (): boolean => [Sex.man, '1'.charCodeAt(0)].includes(Number(UserData.sex));
