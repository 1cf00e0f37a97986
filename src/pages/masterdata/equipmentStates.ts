/** What an inspection finds. */
export const equipmentStates = [
  { value: '0AA', label: '正常' },
  { value: '0AB', label: '维修' },
  { value: '0AC', label: '保养' },
];
