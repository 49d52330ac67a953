export const initPeople = () => {}
