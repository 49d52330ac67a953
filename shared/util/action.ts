export interface Action<Type extends string = string, Payload = unknown> {
  readonly payload: Payload
  readonly type: Type
}

/** Makes the creator of an action without a payload; `with` makes one that takes a payload. */
export const action = <Type extends string>(type: Type) =>
  Object.assign((): Action<Type, undefined> => ({payload: undefined, type}), {
    type,
    with: <Payload>() =>
      Object.assign((payload: Payload): Action<Type, Payload> => ({payload, type}), {type}),
    /** Every field may be left out, and so may the payload itself. */
    withOptional: <Payload extends object>() =>
      Object.assign((payload: Partial<Payload> = {}): Action<Type, Partial<Payload>> => ({payload, type}), {
        type,
      }),
  })

type AnyCreator = {readonly type: string} & ((payload: never) => Action)

/** The actions that a module of creators makes, by their type. */
export type ActionsOf<Module> = {
  [Name in keyof Module as Module[Name] extends AnyCreator
    ? Module[Name]['type']
    : never]: Module[Name] extends (payload: never) => infer Made ? Made : never
}
