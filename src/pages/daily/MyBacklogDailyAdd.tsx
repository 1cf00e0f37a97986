import { StyleSheet, View } from 'react-native';
import { isEmpty, Line, LongLine, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import type { DailyDTO } from './records';

type ReviewFields = Pick<DailyDTO, 'auditScore' | 'auditOpinion'> & { daily: Partial<DailyDTO> };

const titles: { [operate: string]: string } = { detail: '审核详情', edit_audit: '重新审核' };

/** Lets a reviewer score a report, score it again, or look at the score. */
export class MyBacklogDailyAdd extends RecordFormScreen<ReviewFields, Routes['MyBacklogDailyAdd']> {
  override noun = '';
  override idKey = 'dailyId' as const;
  override path = '/biz/daily';
  override saveText = '完成';
  override savedText = '审核完成';

  override get operate() {
    return titles[this.params.operate ?? ''] ?? '审核';
  }

  override initialRecord(): ReviewFields {
    return { auditScore: null, auditOpinion: '无', daily: {} };
  }

  override fieldsOf(record: object): ReviewFields {
    const daily = record as DailyDTO;
    return { auditScore: daily.auditScore, auditOpinion: daily.auditOpinion || '无', daily };
  }

  override checks({ auditScore }: ReviewFields): Check[] {
    return [[isEmpty(auditScore), '请输入审核得分']];
  }

  override saveBody({ auditScore, auditOpinion }: ReviewFields) {
    return { auditScore, auditOpinion };
  }

  private isDetail = this.params.operate === 'detail';

  override renderButtons() {
    return !this.isDetail && super.renderButtons();
  }

  override renderFields() {
    const { daily } = this.state.fields;
    const { unfinishedWork, requiresCoordinationWork } = daily;
    return (
      <>
        <View style={styles.daily}>
          <Line label="提交日期" value={daily.dailyDate} />
          <LongLine label="完成的工作" value={daily.finishedWork} empty="" />
          <LongLine label="工作计划" value={daily.workPlan} empty="" />
          {unfinishedWork ? <LongLine label="未完成工作" value={unfinishedWork} /> : <Line label="未完成工作" />}
          {requiresCoordinationWork ? (
            <LongLine label="需协调工作" value={requiresCoordinationWork} />
          ) : (
            <Line label="需协调工作" />
          )}
        </View>
        <TextField label="审核得分" required numeric editable={!this.isDetail} {...this.field('auditScore')} />
        <TextField label="审核意见" multiline editable={!this.isDetail} {...this.field('auditOpinion')} />
      </>
    );
  }
}

const styles = StyleSheet.create({ daily: { padding: 10 } });
