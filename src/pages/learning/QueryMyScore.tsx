import { Pressable } from 'react-native';
import { Card, constants, Line } from '../../common';
import { CourseLevelListBase } from './CourseLevelListBase';
import type { ScoreDTO } from './records';

export class QueryMyScore extends CourseLevelListBase<ScoreDTO> {
  override title = '我的成绩';
  override idKey = 'scoreId' as const;
  override path = '/biz/score';

  private markedId?: ScoreDTO['scoreId'];

  override requestFilters() {
    return { ...this.state.filters, userId: constants.loginUser?.userId };
  }

  private mark(scoreId: ScoreDTO['scoreId']) {
    this.markedId = scoreId;
    this.forceUpdate();
  }

  override renderRow({ scoreId, courseName, courseLevelName, score }: ScoreDTO) {
    return (
      <Pressable onPress={() => this.mark(scoreId)}>
        <Card tint={scoreId === this.markedId ? 'rgba(203, 65, 57, 0.15)' : undefined}>
          <Line label="课程名称" value={courseName} />
          <Line label="所属职级" value={courseLevelName} />
          <Line label="成绩" value={score} empty="" />
        </Card>
      </Pressable>
    );
  }
}
