/*
 * Makes one sample contact form per name for the platform tenant, with ids and phone numbers that
 * count up and remarks that repeat every five forms.
 */
import type { Sample } from '../../core/db';
import { platform } from '../../organisation/samples/tenants';
import type { ContactForm } from '../tables';

const people =
  '贾明远 殷秋月 常立新 章晓岚 温国平 阮文静 鲍春生 倪思雨 龚建业 邹雅琴 侯振华 江雪松 毕胜利 傅佳宁 颜志诚 莫小雨 柏青山';
const remarks = [
  '想了解工厂版的收费标准',
  '',
  '请安排一次线上演示',
  '学校有三个校区，能否分开管理？',
  '已有系统的数据能导入吗？',
];

export const sampleContactForms = (): Sample<ContactForm>[] =>
  people.split(' ').map((userName, i) => ({
    infoId: i + 1,
    tenantId: platform,
    userName,
    tel: String(13900000701 + i),
    remark: remarks[i % remarks.length],
  }));
