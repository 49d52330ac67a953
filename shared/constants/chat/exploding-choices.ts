/** What the picker of the exploding time offers. */
export const messageExplodeDescriptions = [
  {seconds: 0, text: 'Never explode (turn off)'},
  {seconds: 604_800, text: '7 days'},
  {seconds: 259_200, text: '3 days'},
  {seconds: 86_400, text: '24 hours'},
  {seconds: 21_600, text: '6 hours'},
  {seconds: 3_600, text: '60 minutes'},
  {seconds: 300, text: '5 minutes'},
  {seconds: 30, text: '30 seconds'},
] as const

/** Of two exploding times, of which 0 is never. */
export const shorter = (a: number, b: number) => (a && b ? Math.min(a, b) : a || b)
