using Brask.Pellam.ExecutorSystem;
using Brask.Pellam.RuleTrees;

namespace Brask.Pellam.FirstResponder;

/// <summary>One stored response: an event, a condition and an action.</summary>
public sealed class ResponseData
{
    public InputId inputId = new();
    public string Name = "";
    public RuleTree? ruleTree;

    /// <summary>Higher runs first.</summary>
    public int order;

    /// <summary>Of the exclusive responses that pass, only the one with the highest order runs.</summary>
    public bool isExclusive;

    public bool isActive = true;
    public ExecutableDataAsset? executableDataAsset;

    public int Uid => inputId.uid;

    public bool HasRules => ruleTree is { IsValid: true };

    public static ResponseData Create(int uid, string name, ExecutableDataAsset? asset = null)
    {
        var response = new ResponseData { inputId = new(uid), Name = name };
        if (asset != null)
            response.AddExecutableData(asset);
        return response;
    }

    public void AddExecutableData(ExecutableDataAsset asset) => (executableDataAsset, asset.name) = (asset, "executableData_" + asset.GetAssetSuffix());

    public override string ToString() => $"[ResponseData: Name={Name}]";
}
