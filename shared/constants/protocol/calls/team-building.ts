export type TeamBuildingCalls = Record<never, never>
