import logger from '@/engine/logger'

/** Makes something of each record that the service has sent. One that can't be read is left out, not the rest. */
export const readEach = <Sent, Read>(
  records: ReadonlyArray<Sent> | null | undefined,
  read: (record: Sent) => Read,
  kind: string
): Read[] => {
  const readable: Read[] = []
  for (const record of records ?? [])
    try {
      readable.push(read(record))
    } catch (error) {
      logger.error(`Skipped ${kind} that can't be read:`, error)
    }
  return readable
}
