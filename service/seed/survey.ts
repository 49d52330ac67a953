/**
 * A long talk: alice and kofi compare the map with every pier, again and again. It never ends, so take as
 * much of it as is needed.
 */
const piers = [
  'Old Lighthouse',
  'Fish Market',
  'North Quay',
  'Heron Island',
  'Long Stairs',
  'Salt Works',
  'River Mouth',
  'Rope Street',
  'Two Bridges',
  'Chapel Steps',
  'Upper Basin',
  'Customs House',
  'Little Beach',
  'Windmill',
  'Boatyard',
  'Orange Garden',
  'Swan Pond',
  'Tide Gauge',
  'East Mole',
  'Last Light',
]

/**
 * What there is to see, what alice makes of it, and kofi's last word. Their number and that of the piers
 * have no common divisor, so it takes 340 visits until something comes again.
 */
const findings = [
  [
    'the sign is on the left of the stairs, the map has it on the right',
    'Moved it over',
    'Found it at once, even in the rain.',
  ],
  ['eleven steps down to the boat, and no ramp', 'Added the mark for steps', 'Thank you. That one matters.'],
  [
    'the last boat goes at 23:10, not at 23:40',
    'Corrected, and I am sorry for everybody who ran',
    'I was one of them.',
  ],
  [
    'the bench has a view of the whole bay',
    'Marked as a good place to miss a boat',
    'Missed two, on purpose.',
  ],
  ['the sign says the name in capitals, very loudly', 'I will whisper it on the map', 'Whispering suits it.'],
  ['the ramp is open again', 'The detour is gone from the map', 'Tried it with the big suitcase: works.'],
  [
    'the timetable hangs too high for anybody under two metres',
    'Then we print it larger on our side',
    'I could read it from the bench.',
  ],
  [
    'somebody sells coffee from a window there',
    'Is it good coffee?',
    'It is the reason why this took me so long.',
  ],
  [
    'there is no sign at all, only a gull',
    'Then the gull gets an icon',
    'The gull has seen it and is pleased.',
  ],
  [
    'the lift has a sheet of paper on it that says "soon"',
    'I have drawn it in grey, for "soon"',
    'The most honest grey I know.',
  ],
  [
    'on Sundays the boat waits for the church bell',
    'That goes into the small print, word for word',
    'People will think that we made it up.',
  ],
  [
    'there is shade until eleven, then there is none',
    'I can show that, if you count the hours',
    'Counted. Also, I am sunburnt.',
  ],
  [
    'two boats share one landing, and both think it is theirs',
    'One arrow in, one arrow out',
    'Showed it to the captains. They nodded, separately.',
  ],
  [
    'a new handrail, and a dry one',
    'No mark for handrails yet, but I want one now',
    'Start with this one, then.',
  ],
  [
    'you can hear the music school across the water',
    'No map has a mark for that',
    'Ours could be the first.',
  ],
  [
    'the water is so low that the ferry looks up at you',
    'Do I need a low-water map?',
    'Only if you want to be loved.',
  ],
  ['nothing to report, it is simply lovely', 'Then it stays as it is', 'I stayed a bit longer to be sure.'],
] as const

/**
 * Unlike a line of a written talk it has no age, so whoever takes it has to decide on the time.
 */
interface Line {
  sender: 'alice' | 'kofi'
  text: string
}

/**
 * Lines are made as they are asked for, and each call starts again at the first visit. A visit
 * gives three lines and every fifth one a fourth, so five visits make 5 * 3 + 1 = 16 lines.
 */
export function* survey(): Generator<Line> {
  // There is no end condition: spreading the generator or collecting it with Array.from would
  // never finish. Stop it with a break or count the calls to next().
  for (let visit = 0; ; visit++) {
    // Visit 17 is back at the first finding but has reached the Tide Gauge; visit 20 is back at
    // the Old Lighthouse, now with the fourth finding, the bench. The remainder is always a valid
    // index, so the fallback is there for the type checker.
    const [finding, answer, lastWord] = findings[visit % findings.length] ?? findings[0]
    // Findings are written without a full stop, which is added here; one that brings its own would
    // end in two.
    yield {sender: 'kofi', text: `${piers[visit % piers.length]}: ${finding}.`}
    // A question such as "Is it good coffee?" keeps its mark, while "Moved it over" gets a full
    // stop.
    yield {sender: 'alice', text: answer.endsWith('?') ? answer : `${answer}.`}
    // The last word is used as written, so it needs its own punctuation in the table.
    yield {sender: 'kofi', text: lastWord}
    // Visits count from 0, so the remainder 4 is the fifth: visit 4 says 5 visits, visit 9 says
    // 10.
    if (visit % 5 === 4) yield {sender: 'alice', text: `That makes ${visit + 1} visits. Where to next?`}
  }
}
