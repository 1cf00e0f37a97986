/*
 * Lists contact messages and takes new ones. An addition is booked under the platform tenant
 * whatever the sender's own, while the list shows the caller's own rows in reverse order.
 */
import { ensure, isEmpty, type Routes } from '../core/call';
import { ownRows, page } from '../core/records';
import { platform } from '../organisation/samples/tenants';
import { contactForms } from './tables';

export const contactFormRoutes: Routes = {
  'POST /biz/portal/info/list': (call) => page(ownRows(contactForms, call).reverse(), call.body),
  // The contact page sends it, for anyone; the platform's operator reads it.
  'POST /biz/portal/info/add': {
    beforeLogin: ({ db, body }) => {
      // A missing field becomes '' here, so a blank name or phone fails the check below, while an
      // empty remark is accepted.
      const [userName, tel, remark] = [body.userName, body.tel, body.remark].map((text) => String(text ?? '').trim());
      ensure(!isEmpty(userName) && !isEmpty(tel), '请填写姓名和联系方式');
      db.add(contactForms, platform, { userName, tel, remark });
      return true;
    },
  },
};
