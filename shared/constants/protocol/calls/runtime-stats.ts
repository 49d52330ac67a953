import type {Call, Incoming} from '../wire'
import type {DbType, ProcessType, StatsSeverityLevel} from '../zarnith1'

/** The figures are ready to be shown. */
export interface ProcessStats {
  type: ProcessType
  cpu: string
  cpuSeverity: StatsSeverityLevel
  free: string
  goheap: string
  goheapsys: string
  goreleased: string
  resident: string
  residentSeverity: StatsSeverityLevel
  virt: string
}

export interface RuntimeStats {
  convLoaderActive: boolean
  selectiveSyncActive: boolean
  /** Both flags tell that the database is compacting. */
  dbStats?: Array<{type: DbType; memCompActive: boolean; tableCompActive: boolean}>
  /** What the service did of late. */
  perfEvents?: Array<{message: string}>
  processStats?: ProcessStats[]
}

export interface RuntimeStatsCalls {
  'zarnith.1.config.toggleRuntimeStats': Call
}

export interface RuntimeStatsIncoming {
  /** Without figures once they are switched off. */
  'zarnith.1.NotifyRuntimeStats.runtimeStatsUpdate': Incoming<{stats?: RuntimeStats}>
}
