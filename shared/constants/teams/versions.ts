/** How much of a team's history the service has seen. */
export interface TeamVersion {
  latestHiddenSeqno: number
  latestOffchainSeqno: number
  latestSeqno: number
}

/** A notice that comes late must not take a version back. */
export const ratchetTeamVersion = (fresh: TeamVersion, old: TeamVersion = fresh): TeamVersion => ({
  latestHiddenSeqno: Math.max(fresh.latestHiddenSeqno, old.latestHiddenSeqno),
  latestOffchainSeqno: Math.max(fresh.latestOffchainSeqno, old.latestOffchainSeqno),
  latestSeqno: Math.max(fresh.latestSeqno, old.latestSeqno),
})

export const isNewer = (fresh: TeamVersion, old?: TeamVersion) =>
  !old ||
  fresh.latestHiddenSeqno > old.latestHiddenSeqno ||
  fresh.latestOffchainSeqno > old.latestOffchainSeqno ||
  fresh.latestSeqno > old.latestSeqno
