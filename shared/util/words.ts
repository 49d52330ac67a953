/** 'an' before a vowel letter; of a silent consonant it knows nothing. */
export const indefiniteArticle = (word: string) => word && (/^[aeiou]/i.test(word) ? 'an' : 'a')

export const upperFirst = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)

/** The rest in small letters. */
export const capitalize = (text: string) => upperFirst(text.toLowerCase())

export const pluralize = (word: string, count?: number) =>
  count === 1 || word.endsWith('s') ? word : `${word}s`

/** "1,200 members". Nothing for a team that nobody has counted. */
export const describeMemberCount = (count: number) =>
  count < 0 ? '' : `${count.toLocaleString()} ${pluralize('member', count)}`

/** "a", "a and b", "a, b, and c" */
export const listInWords = (items: ReadonlyArray<string>) =>
  items.length > 2 ? `${items.slice(0, -1).join(', ')}, and ${items.at(-1)}` : items.join(' and ')

/**
 * For searches: the same for capitals and small letters, and for an "ü" of one character and of two. A phone leaves its
 * engine to normalise a text, which takes too long for thousands of plain ones.
 */
export const toSearchable = (text: string) =>
  (/[\x80-\uffff]/.test(text) ? text.normalize() : text).toLowerCase()

/** Whether a search finds any of the texts. */
export const matches = (search: string, ...texts: ReadonlyArray<string>) => {
  const wanted = toSearchable(search.trim())
  return texts.some(text => toSearchable(text).includes(wanted))
}

/** Finds the filter's letters in their order, whatever stands between them. */
export const makeInsertMatcher = (filter: string) => {
  const letters = filter.replace(/[\s\-[\]{}()*+?.,\\^$|#]/g, '')
  return new RegExp([...letters].map(letter => `${letter}.*?`).join(''), 'i')
}

/** An order that is the same in every language: all capitals come before the small letters. */
export const compareCodeUnits = (a: string, b: string) => Number(a > b) - Number(a < b)
