type Member = string | null

/** The index of each named entry, as a number. */
type Numbers<Members extends readonly Member[]> = {
  [Index in keyof Members as Members[Index] extends string
    ? Index extends `${number}`
      ? Members[Index]
      : never
    : never]: Index extends `${infer Value extends number}` ? Value : never
}

type Names<Table> = {[Name in keyof Table as Table[Name] extends number ? Table[Name] : never]: Name}

type TwoWay<Table> = Readonly<Table> &
  Readonly<Names<Table>> & {
    /** A number from the service may be one that this client doesn't know. */
    readonly [value: number]: keyof Table | undefined
  }

/** The names of an enum's members. */
export type EnumName<Enum> = Extract<keyof Enum, string>
/** The numbers of an enum's members, which is what the service's records carry. */
export type EnumNumber<Enum> = Enum[EnumName<Enum>]

/** A table from names to numbers and back. The numbers count up from 0; `null` leaves one out. */
export const protocolEnum = <const Members extends readonly Member[]>(
  ...members: Members
): TwoWay<Numbers<Members>> => {
  // Without a prototype, so that no inherited name is taken for a member.
  const table = Object.create(null)
  members.forEach((name, value) => {
    if (name === null) return
    table[name] = value
    table[value] = name
  })
  return table
}

/** The numbers of all members, in order. */
export const enumNumbers = <Enum extends object>(table: Enum): ReadonlyArray<EnumNumber<Enum>> =>
  Object.values(table).filter((value): value is EnumNumber<Enum> => typeof value === 'number')
