/** A list that the service leaves out, or sends as null, when it is empty. */
export type List<Item> = Item[] | null
