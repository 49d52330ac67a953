/** 'an' before a vowel letter; of a silent consonant it knows nothing. */
export const indefiniteArticle = (word: string) => word && (/^[aeiou]/i.test(word) ? 'an' : 'a')

export const capitalize = (text: string) => text.slice(0, 1).toUpperCase() + text.slice(1).toLowerCase()

export const pluralize = (word: string, count?: number) =>
  count === 1 || word.endsWith('s') ? word : `${word}s`

/** Finds the filter's letters in their order, whatever stands between them. */
export const makeInsertMatcher = (filter: string) => {
  const letters = filter.replace(/[\s\-[\]{}()*+?.,\\^$|#]/g, '')
  return new RegExp([...letters].map(letter => `${letter}.*?`).join(''), 'i')
}

/** An order that is the same in every language: all capitals come before the small letters. */
export const compareCodeUnits = (a: string, b: string) => Number(a > b) - Number(a < b)
