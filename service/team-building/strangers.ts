/** Accounts on other networks that no user has proved. Some have a user's name by chance. */
export const strangers = [
  {fullName: 'Alice Tran', serviceName: 'github', username: 'alice'},
  {fullName: 'Wave Forecast', serviceName: 'github', username: 'wavebot'},
  {fullName: 'Mika Sorensen', serviceName: 'github', username: 'mikatiles'},
  {fullName: 'Mika Sorensen', serviceName: 'twitter', username: 'mika_maps'},
  {fullName: 'Dave’s Bakery', serviceName: 'twitter', username: 'davebakes'},
  {fullName: '', serviceName: 'reddit', username: 'ferryspotter'},
  {fullName: '', serviceName: 'hackernews', username: 'bobbin'},
]
