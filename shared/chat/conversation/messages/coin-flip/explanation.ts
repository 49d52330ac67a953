import {webHost} from '@/constants/web-links'

/** The page that says why nobody can cheat. */
export const explanationURL = `https://${webHost}/coin-flip`
