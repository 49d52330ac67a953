/** The answer to one call of the service that the client answers itself. */
export interface RpcResponse<Answer = unknown> {
  result: (answer?: Answer) => void
  error: (error?: {code: number; desc: string}) => void
}
