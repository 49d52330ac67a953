/*
 * Builds two links from the team's name, one with the app's own scheme and one for the web host,
 * and shows each as copyable text in a popup that closes through `hide`.
 */
import {Box2, CopyText, Text, usePopup2} from '@/common-adapters'
import {webHost} from '@/constants/web-links'
import {CardPopup} from './card-popup'

const Link = ({label, link}: {label: string; link: string}) => (
  <Box2 direction="vertical" gap="xtiny">
    <Text type="Body">{label}</Text>
    <CopyText shareSheet multiline={2} text={link} />
  </Box2>
)

export const useTeamLinkPopup = (teamname: string) =>
  usePopup2(({hide}) => (
    <CardPopup title="Share a link to this team" onClose={hide}>
      <Link label="In the Zarnith app:" link={`zarnith://team-page/${teamname}`} />
      <Link label="On the web:" link={`https://${webHost}/team/${teamname}`} />
    </CardPopup>
  ))
