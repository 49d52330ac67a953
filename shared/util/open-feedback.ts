import {createClearModals, createNavigateAppend, createSwitchTab} from '@/constants/actions/route-tree'

/** Opens the form in which users tell what went wrong. */
export const openFeedback = (loggedIn: boolean, heading?: string) =>
  loggedIn
    ? [
        createClearModals(),
        createSwitchTab({tab: 'tabs.settingsTab'}),
        createNavigateAppend({path: [{props: {heading}, selected: 'settingsTabs.feedbackTab'}]}),
      ]
    : [createNavigateAppend({path: ['feedback']})]
