import {useState} from 'react'
import {isServiceId, type ServiceId, serviceIdToIcon, type TrackerAssertion} from '@/constants/tracker'
import {globalStyles, styleSheetCreate, useColors} from '@/styles'
import {upperFirst} from '@/util/words'
import {Icon} from '../../icon'
import {Meta} from '../../labels/meta'
import {Box, Box2} from '../../layout/box'
import {WithTooltip} from '../../popups/with-tooltip'
import {ClickableBox} from '../../presses/clickable-box'

/** The last proof of each service, in the order in which the services came. */
const proofsByService = (assertions: ReadonlyMap<string, TrackerAssertion>) => {
  const proofs = new Map<ServiceId, TrackerAssertion>()
  for (const assertion of assertions.values())
    if (isServiceId(assertion.type)) proofs.set(assertion.type, assertion)
  return [...proofs]
}

interface Props {
  assertions: ReadonlyMap<string, TrackerAssertion>
}

/** Where else a user is, as far as they have proved it; the first few until the rest is asked for. */
export const ServiceIcons = ({assertions}: Props) => {
  const colors = useColors()
  const styles = useStyles()
  const [expanded, setExpanded] = useState(false)
  const proofs = proofsByService(assertions)
  const shown = expanded || proofs.length <= 4 ? proofs : proofs.slice(0, 3)
  const more = proofs.length - shown.length
  return (
    <Box2 centerChildren fullWidth direction="horizontal" gap="tiny" style={globalStyles.flexWrap}>
      {shown.map(([service, proof]) => (
        <ProofIcon key={service} proof={proof} service={service} />
      ))}
      {more > 0 && (
        <ClickableBox
          aria-label={`${more} more`}
          hitSlop={slop}
          role="button"
          onClick={() => setExpanded(true)}
        >
          <Meta
            backgroundColor={colors.greyDark}
            color={colors.whiteOrWhite}
            style={styles.more}
            title={`+${more}`}
          />
        </ClickableBox>
      )}
    </Box2>
  )
}

const ProofIcon = ({proof, service}: {proof: TrackerAssertion; service: ServiceId}) => {
  const colors = useColors()
  const styles = useStyles()
  const isValid = proof.state === 'valid'
  const name = upperFirst(service)
  return (
    <WithTooltip
      isDrawing
      showOnPressMobile
      backgroundColor={isValid ? undefined : colors.red}
      position="top center"
      tooltip={`${proof.value} on ${name}${isValid ? '' : ' (unverified)'}`}
    >
      <Icon color={isValid ? colors.black : colors.black_20} type={serviceIdToIcon(service)} />
      {!isValid && (
        <Box style={styles.broken}>
          <Icon color={colors.red} fontSize={12} type="iconfont-proof-broken" />
        </Box>
      )}
    </WithTooltip>
  )
}

const slop = {bottom: 12, left: 4, right: 12, top: 12}

const useStyles = styleSheetCreate(() => ({
  broken: {bottom: -5, position: 'absolute', right: -5},
  more: {borderRadius: 6},
}))
