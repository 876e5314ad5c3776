/** What the page of products shows. */
export const ProductPage = { gold: 1, diamonds: 2, props: 4 } as const;
export type ProductPage = (typeof ProductPage)[keyof typeof ProductPage];
