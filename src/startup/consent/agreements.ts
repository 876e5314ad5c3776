import { pfbm } from '#framework/ui/pfbm';

/** The agreements that are built into the client. */
export const ClausePage = { privacy: 1, user: 2, thirdParties: 3, login: 4 } as const;

/** Opens a built-in agreement above everything. */
export function showClause(page: number): void {
  pfbm.async().ui('clauseLayer').show().callFun('setData', page).autoTop();
}

/** Opens a web page above everything. */
export function showWebPage(title: string, address: string): void {
  pfbm.async().ui('webHtmlLayer').show().callFun('setData', title, address).autoTop();
}
