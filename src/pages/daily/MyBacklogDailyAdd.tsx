/*
 * Shows a report with fields for its score and the reviewer's opinion. The operate param picks the
 * mode: detail fixes both fields and drops the buttons, edit_audit changes only the title, and
 * other values give a plain review. The loaded report passes through fieldsOf into the form's
 * state; saveBody takes just the two edited values out again.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CommonStyles, isEmpty, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import type { DailyDTO } from './records';

/**
 * daily keeps the whole report beside the edited fields so that renderFields can show it. It is
 * never part of the save body.
 */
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
    // A value without a title of its own, such as 'audit', falls back to 审核.
    return titles[this.params.operate ?? ''] ?? '审核';
  }

  override initialRecord(): ReviewFields {
    // With an empty report every Fact below reads 无 until the record has come.
    return { auditScore: null, auditOpinion: '无', daily: {} };
  }

  override fieldsOf(record: object): ReviewFields {
    const daily = record as DailyDTO;
    // An empty or null opinion becomes 无, the word that Opinion in ReviewLines.tsx takes for none.
    return { auditScore: daily.auditScore, auditOpinion: daily.auditOpinion || '无', daily };
  }

  override checks({ auditScore }: ReviewFields): Check[] {
    // A plain !auditScore would turn away 0, which isScored counts as a score.
    return [[isEmpty(auditScore), '请输入审核得分']];
  }

  override saveBody({ auditScore, auditOpinion }: ReviewFields) {
    return { auditScore, auditOpinion };
  }

  /**
   * Set once, after the base constructor has run, so params must be ready by then and that
   * constructor cannot rely on this field.
   */
  private isDetail = this.params.operate === 'detail';

  override renderButtons() {
    return !this.isDetail && super.renderButtons();
  }

  override renderFields() {
    const { daily } = this.state.fields;
    return (
      <>
        <Fact label="提交日期" beside={daily.dailyDate} />
        <Fact label="完成的工作" value={daily.finishedWork} />
        <Fact label="工作计划" value={daily.workPlan} />
        <Fact label="未完成工作" value={daily.unfinishedWork} />
        <Fact label="需协调工作" value={daily.requiresCoordinationWork} />
        <TextField label="审核得分" required numeric fixed={this.isDetail} {...this.field('auditScore')} />
        <TextField label="审核意见" multiline fixed={this.isDetail} {...this.field('auditOpinion')} />
      </>
    );
  }
}

/**
 * Without value and beside, 无 stands in the label's line. With a value, beside defaults to '' and
 * the text goes below the label.
 */
interface FactProps {
  label: string;
  value?: string;
  /** Stands in the label's line. */
  beside?: string;
}

/** A text of the report, under its label. */
const Fact = ({ label, value, beside = value ? '' : '无' }: FactProps) => (
  <View style={styles.fact}>
    <View style={CommonStyles.rowLabView}>
      <Text style={CommonStyles.rowLabTextStyle}>{label}</Text>
      {!!beside && <Text style={styles.beside}>{beside}</Text>}
    </View>
    {!!value && <Text style={styles.text}>{value}</Text>}
  </View>
);

const styles = StyleSheet.create({
  fact: { paddingHorizontal: 10 },
  beside: { marginLeft: 16, fontSize: 16 },
  text: { fontSize: 16, lineHeight: 24 },
});
