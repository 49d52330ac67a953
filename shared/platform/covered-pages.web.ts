// The navigator takes a covered page out of the layout, and there is no option for anything else.
const css = `[aria-hidden="true"][style*="display: none"] {
  display: flex !important;
  visibility: hidden;
}`

/**
 * Keeps a page that another one covers as it was. Otherwise everything in it has no size, and its lists are laid out
 * anew for that, and once more when it comes back.
 */
export const keepCoveredPages = () => {
  document.head.appendChild(document.createElement('style')).textContent = css
}

/** The rule above makes of this that the keyboard finds nothing in the view, which stays as it was. */
export const covered = {display: 'none'} as const
