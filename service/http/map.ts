import {chanceOf} from '../chat/chance'

/** The side of a block of houses with its street, in points and in degrees. */
const block = 72
const degrees = 0.001

const grounds = ['#e4dfd5', '#e4dfd5', '#e4dfd5', '#dcd6cb', '#dcd6cb', '#c8e0b8']

/** A town that is made up, but the same at the same place, with somebody's mark in its middle. */
export const map = (
  lat: number,
  lon: number,
  size: {height: number; width: number; zoom: number},
  letter: string
) => {
  const [width, height] = [size.width / size.zoom, size.height / size.zoom]
  const [east, south] = [lon / degrees, -lat / degrees]
  const reach = Math.ceil(Math.hypot(width, height) / 2 / block)
  const blocks: string[] = []
  for (let column = Math.floor(east) - reach; column <= east + reach; column++)
    for (let row = Math.floor(south) - reach; row <= south + reach; row++) {
      const isRiver = Math.abs(row) % 9 === 2
      const fill = isRiver ? '#aed3ea' : grounds[Math.floor(chanceOf(`${column} ${row}`)() * grounds.length)]
      const street = (index: number) => (index % 4 ? 5 : 11)
      const [left, top] = [isRiver && column % 4 ? -6 : street(column), street(row)]
      const place = `x="${(column - east) * block + left}" y="${(row - south) * block + top}"`
      blocks.push(`<rect ${place} width="${block - left}" height="${block - top}" rx="3" fill="${fill}"/>`)
    }
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width * 2}" height="${height * 2}" viewBox="${-width / 2} ${-height / 2} ${width} ${height}">
    <rect x="${-width / 2}" y="${-height / 2}" width="${width}" height="${height}" fill="#fdfcf9"/>
    <g transform="rotate(-17)">${blocks.join('')}</g>
    <circle r="36" fill="#4c8eff" opacity="0.2"/>
    <circle r="16" fill="#4c8eff" stroke="#fff" stroke-width="3"/>
    <text y="5.5" font-size="16" text-anchor="middle" fill="#fff">${letter}</text>
  </svg>`
}
