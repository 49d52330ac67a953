export const initTeams = () => {}
