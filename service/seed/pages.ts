/** A page of the web, which is out of the service's reach. */
interface Page {
  description?: string
  /** A picture or a video of the seed, with its size. */
  media?: {height: number; name: string; width: number}
  /** Seconds since the epoch. */
  publishTime?: number
  title: string
}

export const pages = new Map<string, Page>([
  [
    'https://coast.example/news/summer-ferries',
    {
      description:
        'From May the boats call at seven piers instead of five, and the last one leaves an hour later. Bicycles still travel free.',
      media: {height: 600, name: 'ferry-map.png', width: 900},
      publishTime: Date.parse('2026-03-14T09:30:00Z') / 1000,
      title: 'Two more piers for the summer ferries',
    },
  ],
  [
    'https://tides.example/aarhus',
    {description: 'High and low water for the next seven days.', title: 'Tide table for Aarhus'},
  ],
  ['https://giphy.example/gull', {media: {height: 240, name: 'gull.mp4', width: 320}, title: 'Gull'}],
])
