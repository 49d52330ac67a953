import {useEffect} from 'react'
import {Keyboard} from 'react-native'
import Animated, {useAnimatedStyle, useSharedValue, withDelay, withSpring} from 'react-native-reanimated'
import {Box, ClickableBox, Icon, ScrollView, Text} from '@/common-adapters'
import {allServices, type ServiceId} from '@/constants/team-building'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {serviceLooks, useAccentColor} from './service-looks'

interface TabBarProps {
  filterServices?: ReadonlyArray<ServiceId>
  onChangeService: (service: ServiceId) => void
  selectedService: ServiceId
}

/** Where to search. */
export const FilteredServiceTabBar = ({filterServices, onChangeService, selectedService}: TabBarProps) => {
  const styles = useStyles()
  // The tabs slide in, which shows that there are more beyond the edge.
  const offset = useSharedValue(40)
  useEffect(() => offset.set(withDelay(100, withSpring(0))), [offset])
  const entrance = useAnimatedStyle(() => ({transform: [{translateX: offset.get()}]}))

  const services = allServices.filter(service => filterServices?.includes(service) ?? true)
  if (services.every(service => service === 'zarnith')) return null
  return (
    <ScrollView
      horizontal
      contentContainerStyle={globalStyles.flexGrow}
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
      // Not by `keyboardDismissMode`: in the browser that ends the writing whenever the bar moves by itself.
      onScrollBeginDrag={Keyboard.dismiss}
    >
      <Animated.View role="tablist" style={[styles.tabs, entrance]}>
        {services.map(service => (
          <ServiceIcon
            key={service}
            isSelected={service === selectedService}
            service={service}
            onClick={() => onChangeService(service)}
          />
        ))}
        <Box style={globalStyles.flexGrow}>
          <Box style={styles.underline} />
        </Box>
      </Animated.View>
    </ScrollView>
  )
}

interface ServiceIconProps {
  isSelected: boolean
  onClick: () => void
  service: ServiceId
}

const ServiceIcon = ({isSelected, onClick, service}: ServiceIconProps) => {
  const colors = useColors()
  const styles = useStyles()
  const accent = useAccentColor(service)
  const color = isSelected ? accent : colors.black
  const {badge, icon, longLabel} = serviceLooks[service]
  return (
    <ClickableBox
      aria-label={longLabel.join(' ')}
      aria-selected={isSelected}
      role="tab"
      style={styles.tab}
      onClick={onClick}
    >
      <Box>
        <Icon color={color} fontSize={18} type={icon} />
        {badge && <Box style={styles.badge} />}
      </Box>
      <Text center style={[styles.label, {color}]} type="BodyTiny">
        {longLabel.join('\n')}
      </Text>
      <Box style={[styles.underline, isSelected && {backgroundColor: accent, height: 2}]} />
    </ClickableBox>
  )
}

const height = 72

const useStyles = styleSheetCreate(colors => ({
  badge: {
    backgroundColor: colors.blue,
    borderColor: colors.white,
    borderRadius: 5,
    borderWidth: 1,
    height: 10,
    position: 'absolute',
    right: -6,
    top: -3,
    width: 10,
  },
  bar: {flexGrow: 0, flexShrink: 0, height},
  label: {height: 34, width: 74},
  tab: {alignItems: 'center', gap: globalMargins.xtiny, height, paddingTop: globalMargins.tiny, width: 92},
  tabs: {flexDirection: 'row', flexGrow: 1},
  underline: {
    backgroundColor: colors.black_10,
    bottom: 0,
    height: 1,
    left: 0,
    position: 'absolute',
    right: 0,
  },
}))
