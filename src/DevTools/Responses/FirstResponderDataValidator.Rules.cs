/*
 * Checks the rules in a response's tree against the parameters that the editor data offers for its
 * event, and separately the data of effect and timeline actions. ValidateData calls ValidateRule
 * for each rule it traverses, once the response's input id has passed. Failures go through Assert
 * into the counts shared with the rest of the class. Validate clears those counts when it starts,
 * so what the two public checks added earlier is gone after it.
 */
using Brask.Pellam.ExecutorSystem;
using Brask.Pellam.RuleTrees;

namespace Brask.Pellam.FirstResponder;

// The rules of a response, and what its actions need.
public sealed partial class FirstResponderDataValidator
{
    // The type that a rule must have for each kind of parameter, and its name in the message.
    private static readonly Dictionary<FieldType, (Rule.ValueType Type, string Name)> valueTypes = new()
    {
        [FieldType.Int] = (Rule.ValueType.Int, "int"),
        [FieldType.String] = (Rule.ValueType.String, "string"),
        [FieldType.Bool] = (Rule.ValueType.Bool, "bool"),
        [FieldType.Enum] = (Rule.ValueType.Int, "Enum int"),
        [FieldType.EnumAsString] = (Rule.ValueType.String, "Enum string"),
        [FieldType.ConstInt] = (Rule.ValueType.Int, "Const int"),
    };

    /// <summary>Checks the data of an action that plays or stops an effect. <see cref="Validate"/> doesn't.</summary>
    public void ValidateECRunnerData(ResponseData response, ECExecutorData data)
    {
        Assert(data.HasPlayableData || data.HasStopableData, "Missing effect object or stop event! ", response, Error.Runner);
        // Only playing on a layout needs the two names below; stopping an effect, or playing it on
        // another target, is done here.
        if (!data.HasPlayableData || data.targetObject != ECExecutorData.TargetObject.Layout)
            return;
        Assert(data.targetObjectName != "", "Missing TargetObjectName when 'TargetObject == Layout'!", response, Error.Runner);
        Assert(data.levelLayoutGuid != "", "Missing Layout GUID when 'TargetObject == Layout'!", response, Error.Runner);
    }

    /// <summary>Checks the data of an action that plays a timeline. <see cref="Validate"/> doesn't.</summary>
    public void ValidateTimelineRunnerData(ResponseData response, TimelineExecutorData data) =>
        Assert(data.timelineName != "", "Missing Timeline name! ", response, Error.Runner);

    private void ValidateRule(ResponseData response, Rule rule)
    {
        var (inputter, uid) = (response.inputId.inputterType, response.Uid);
        // Without a key, the lookups below have nothing to find, so the rule gets this single
        // error.
        if (!Check(rule.key != "", "Missing Rule Key!"))
            return;
        // The key may come from the inputter's base parameters or from the event's own. A missing
        // list counts as not containing it.
        bool isAvailable = editorData.GetAvailableBaseParams(inputter)?.Contains(rule.key) == true
            || editorData.GetAvailableEventParams(uid)?.Contains(rule.key) == true;
        // Goes on after a failure, so a key that is unknown and also has no attribute counts as
        // two errors.
        Check(isAvailable, "Rule Key does not exists in available parameters! Key=" + rule.key);
        var parameter = editorData.GetParamFieldAttribute(inputter, uid, rule.key);
        if (!Check(parameter != null, "Rule Key does not have its description Attribute! Key=" + rule.key))
            return;

        // A kind of field that isn't in the table passes without a type check.
        if (valueTypes.TryGetValue(parameter!.Field, out var expected))
            Check(rule.valueType == expected.Type, $"Rule Value Type is wrong! Should be [{expected.Name}] but is [{rule.valueType}]");
        // Runs even when the type was wrong, so one rule can fail both checks.
        switch (parameter.Field)
        {
            case FieldType.Enum:
                // The number must equal a single defined value: with 0, 1 and 2 defined, 3 fails,
                // even if the enum is used as flags.
                Check(
                    Enum.GetValues(parameter.CustomType).Cast<object>().Select(Convert.ToInt32).Contains(rule.intValue),
                    $"Rule Enum value not defined! Enum= {parameter.CustomType.Name} Key={rule.key} Value={rule.intValue}");
                break;
            case FieldType.EnumAsString:
                // When no options are known, the comparison with true fails and the rule counts as
                // an error.
                Check(
                    editorData.GetParamFieldEnumOptions(inputter, uid, rule.key)?.Contains(rule.stringValue) == true,
                    $"Rule Enum String value not known! Key={rule.key} Value={rule.stringValue}");
                break;
            case FieldType.ConstInt:
                Check(
                    editorData.GetConstIntValues(parameter.CustomType)?.Contains(rule.intValue) == true,
                    $"Rule ConstInt value not defined! Key={rule.key} Value={rule.intValue}");
                break;
        }

        bool Check(bool condition, string message) => Assert(condition, message, response, Error.Rules);
    }
}
