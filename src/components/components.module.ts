/** Every shared component. A page imports the few that it places. */
export const ComponentsModule = [] as const;
