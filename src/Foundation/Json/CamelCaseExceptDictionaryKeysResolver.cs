using Newtonsoft.Json.Serialization;

namespace Brask.Pellam;

/// <summary>
/// Lowers the leading capitals of members, also of explicit names (UserId: userId, URLValue: urlValue).
/// Dictionary keys are identifiers and stay as they are.
/// </summary>
public sealed class CamelCaseExceptDictionaryKeysResolver : NullEntryResolver
{
    private CamelCaseExceptDictionaryKeysResolver() : base(typeof(object)) =>
        NamingStrategy = new CamelCaseNamingStrategy(processDictionaryKeys: false, overrideSpecifiedNames: true);

    /// <summary>Shared, because it caches a contract per class.</summary>
    public static CamelCaseExceptDictionaryKeysResolver Instance { get; } = new();

    protected override JsonArrayContract CreateArrayContract(Type objectType)
    {
        var contract = base.CreateArrayContract(objectType);
        // The reader refuses error callbacks on arrays and read-only lists.
        if (!objectType.IsArray && contract.DefaultCreator != null)
            contract.OnErrorCallbacks.Add(static (_, _, failure) => failure.Handled |= failure.Error is UnreadableEntryException);
        return contract;
    }
}
