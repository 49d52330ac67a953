import {StatusCode} from '@/constants/protocol/zarnith1/status-code'
import type {WireError} from '@/engine/frames'

export type Status = Extract<keyof typeof StatusCode, string>

export const isStatus = (name: unknown): name is Status =>
  typeof name === 'string' && typeof Reflect.get(StatusCode, name) === 'number'

/** A refusal, as the other side of the wire gets it. */
export class ServiceError extends Error {
  readonly wire: WireError

  constructor(wire: WireError) {
    super(wire.desc)
    this.wire = wire
  }
}

export const refusal = (status: Status, desc: string, fields: Record<string, string> = {}) =>
  new ServiceError({
    code: StatusCode[status],
    desc,
    fields: Object.entries(fields).map(([key, value]) => ({key, value})),
    name: status,
  })
