/** As the services of the daily, the gift's and the returning player's tasks tell it. */
export const TaskStatus = { unfinished: -1, claimable: 0, claimed: 1 } as const;
