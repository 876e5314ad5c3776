export const ReviewType = { dev: 1, pro: 2 } as const;
export const ReviewConfig: { reviewType: number } = { reviewType: ReviewType.dev };

export const TEST_FLAG = true;
