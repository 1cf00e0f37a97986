import { View } from 'react-native';
import { CommonStyles, RecordFormScreen, RowButton, type FormParams } from '../../common';

/** A form whose record can be kept as a draft until it is submitted. */
export abstract class DraftFormBase<Fields extends object, IdKey extends string> extends RecordFormScreen<
  Fields,
  FormParams<IdKey>
> {
  /** "0AA" submitted, "0BB" a draft. */
  abstract stateKey: keyof Fields;

  override saveBody(fields: Fields): object {
    return { ...fields, [this.stateKey]: '0AA' };
  }

  private hold = () => this.saveUnchecked({ [this.stateKey]: '0BB' } as unknown as Partial<Fields>);

  protected renderHold() {
    if (this.state.fields[this.stateKey] === '0AA') return null;
    return (
      <View style={CommonStyles.fieldBtnRowStyle}>
        <RowButton text="暂存" look="detail" onPress={this.hold} />
      </View>
    );
  }
}
