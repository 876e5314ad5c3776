/** In a browser every page of the app can have an account of its own. */
export const LoginWebModeConfig = { isSupperPagesToAccounts: true };
