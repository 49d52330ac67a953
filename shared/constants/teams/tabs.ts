/**
 * Names the tabs that rememberedTabs can hold for each team.
 */
export type TeamPageTab = 'bots' | 'channels' | 'emoji' | 'members' | 'settings' | 'subteams'
