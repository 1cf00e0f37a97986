import { areaList } from '@vant/area-data';

interface City {
  name: string;
  /** The names of its districts. */
  area: string[];
}

interface Province {
  name: string;
  city: City[];
}

// A region's code begins with its province's two digits and its city's four.
const provinces: { [code: string]: Province } = {};
const cities: { [code: string]: City } = {};

for (const [code, name] of Object.entries(areaList.province_list)) {
  provinces[code.slice(0, 2)] = { name, city: [] };
}
for (const [code, name] of Object.entries(areaList.city_list)) {
  const city = { name, area: [] };
  cities[code.slice(0, 4)] = city;
  provinces[code.slice(0, 2)].city.push(city);
}
for (const [code, name] of Object.entries(areaList.county_list)) {
  cities[code.slice(0, 4)].area.push(name);
}

export const regions = Object.values(provinces);
