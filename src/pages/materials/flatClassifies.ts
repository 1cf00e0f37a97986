/** The two flat lists of classes that the tenant keeps, by the beginning of their routes. */
const kinds = {
  MaterialSmallClassify: {
    classifyType: 'S',
    title: '原料小类',
    noun: '小类',
    listRoute: 'MaterialSmallClassifyList',
    formRoute: 'MaterialSmallClassifyAdd',
  },
  MaterialSpec: {
    classifyType: 'G',
    title: '原料规格',
    noun: '规格',
    listRoute: 'MaterialSpecList',
    formRoute: 'MaterialSpecAdd',
  },
} as const;

/** What a list or form of one of them shows. */
export const flatClassifyOf = (route: string) => kinds[route.replace(/List$|Add$/, '') as keyof typeof kinds];
