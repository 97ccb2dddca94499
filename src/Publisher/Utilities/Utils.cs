/*
 * Writes the masked debug log, names the kind of network and looks up loaded types by name.
 */
using Engine;

namespace ZorvSDK.Core;

/// <summary>The SDK's debug log, text encodings, conversions and ready-made replies.</summary>
public static partial class Utils
{
    /// <summary>Writes a line, with its secrets masked, if SDK logging is on.</summary>
    public static void DebugLog(string message)
    {
        if (SdkData.Instance.Environment.EnableLog)
            Log.Info($"[KELP] : {LogSecrets.Mask(message)} ");
    }

    /// <summary>
    /// Chosen for interpolated strings. With logging off nothing was formatted, and the empty text
    /// stops at the check in the other overload.
    /// </summary>
    public static void DebugLog(ref DebugLogText message) => DebugLog(message.ToStringAndClear());

    public static string NetworkConnectionType() => Device.Current.Reachability switch
    {
        Reachability.None => "none",
        Reachability.Mobile => "mobile",
        Reachability.Local => "wifi",
        _ => "unknown",
    };

    public static bool IsNamespaceExist(string aNamespace) => LoadedTypes().Any(type => type.Namespace == aNamespace);

    public static bool IsClassExist(string aNamespace, string className) =>
        LoadedTypes().Any(type => type.Namespace == aNamespace && type.Name == className);

    /// <summary>
    /// Evaluated lazily, so a search ends at its first match. GetTypes throws if an assembly has a
    /// type that can't be loaded.
    /// </summary>
    private static IEnumerable<Type> LoadedTypes() =>
        AppDomain.CurrentDomain.GetAssemblies().Where(assembly => !assembly.IsDynamic).SelectMany(assembly => assembly.GetTypes());
}
