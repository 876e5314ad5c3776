/** The address of a part, icon or picture of the shared art. */
export const art = (name: string): string => `resources:res/texture/kit/${name}`;
