import type {Page} from '@playwright/test'

/** The system's back key, which in a browser is its Back. Returns when the app is ready for the next press. */
export const pressBackKey = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<void>(resolve => {
        addEventListener('popstate', () => history.state && resolve())
        history.back()
      })
  )
