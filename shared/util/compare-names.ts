/**
 * From A to Z. Over thousands of names it is much faster than `localeCompare`. In a module of its own, the collator
 * is made when something is sorted, and not at the start.
 */
export const compareNames = new Intl.Collator().compare
