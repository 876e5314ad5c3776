/** The lobby scene and the login scene. Game scenes are named after their bundles. */
export const SceneName = { hall: 'hall', loading: 'loading' } as const;
