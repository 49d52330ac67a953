export type TeamID = string
