namespace Brask.Server;

/// <summary>A nickname is a name, "#" and a code that tells equal names apart.</summary>
internal static class Nicknames
{
    public static string WithCode(ServerCall call, string name) => $"{name}#{++call.Store.GetOrAdd<NicknameCode>(GetKey(call, name)).Last:D4}";

    /// <returns>The name, with a number behind it if somebody has it already.</returns>
    public static string GetFree(ServerCall call, string name)
    {
        string free = name;
        for (int number = 2; call.Store.Find<NicknameCode>(GetKey(call, free)) != null; number++)
            free = $"{name} {number}";
        return free;
    }

    private static string GetKey(ServerCall call, string name) => call.Content.Say(name, "en").ToLowerInvariant();

    private sealed class NicknameCode
    {
        public int Last { get; set; }
    }
}
