/** Markup for a rich text. */
export const colored = (color: string, text: string | number): string => `<color=${color}>${text}</color>`;
