import {Box2, NewInput, RadioButton, Text} from '@/common-adapters'
import {globalMargins, padding, styleSheetCreate} from '@/styles'
import {CheckboxRow} from './checkbox-row'
import {type Choice, defaultReport, type Report, reasons} from './choices'

interface UserRowsProps {
  canReport: boolean
  choice: Choice
  hasTranscript: boolean
  /** The user stays in a conversation with them. */
  isDirect: boolean
  onChange: (change: Choice) => void
  username: string
  verb: 'Block' | 'Filter'
}

/** What can be done about one person. */
export const UserRows = ({
  canReport,
  choice,
  hasTranscript,
  isDirect,
  onChange,
  username,
  verb,
}: UserRowsProps) => (
  <>
    <CheckboxRow
      info={`${username} won't be able to start any new conversations with you, and they won't be able to add you to any teams.`}
      on={choice.chatBlocked}
      text={`${verb} ${username}${isDirect ? ' from messaging me directly' : ''}`}
      onChange={chatBlocked => onChange({chatBlocked})}
    />
    <CheckboxRow
      info={`If ${username} chooses to follow you on Zarnith, they still won't show up in the list when someone views your profile.`}
      on={choice.followBlocked}
      text={`Hide ${username} from your followers`}
      onChange={followBlocked => onChange({followBlocked})}
    />
    {canReport && (
      <CheckboxRow
        on={!!choice.report}
        text={`Report ${username} to Zarnith admins`}
        onChange={on => onChange({report: on ? defaultReport : undefined})}
      />
    )}
    {choice.report && (
      <ReportOptions
        hasTranscript={hasTranscript}
        report={choice.report}
        onChange={report => onChange({report})}
      />
    )}
  </>
)

interface ReportOptionsProps {
  hasTranscript: boolean
  onChange: (report: Report) => void
  report: Report
}

const ReportOptions = ({hasTranscript, onChange, report}: ReportOptionsProps) => {
  const styles = useStyles()
  return (
    <>
      <Box2 direction="vertical" gap="xsmall" style={styles.options}>
        {reasons.map(reason => (
          <RadioButton
            key={reason}
            label={reason}
            selected={reason === report.reason}
            onSelect={() => onChange({...report, reason})}
          />
        ))}
        <Text type="BodySmall">We will review this report within 24 hours and take an action</Text>
        <NewInput
          multiline
          placeholder="Extra notes"
          textType="Body"
          value={report.extraNotes}
          onChangeText={extraNotes => onChange({...report, extraNotes})}
        />
      </Box2>
      {hasTranscript && (
        <CheckboxRow
          on={report.includeTranscript}
          text="Include the transcript of this chat"
          onChange={includeTranscript => onChange({...report, includeTranscript})}
        />
      )}
    </>
  )
}

const useStyles = styleSheetCreate(() => ({
  options: padding(globalMargins.tiny, globalMargins.small, globalMargins.tiny, 76),
}))
