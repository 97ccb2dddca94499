namespace Brask.Server;

/// <summary>A nickname is a name, "#" and a code that tells equal names apart.</summary>
internal static class Nicknames
{
    public static string WithCode(ServerCall call, string name) => $"{name}#{++call.Store.GetOrAdd<NicknameCode>(name.ToLowerInvariant()).Last:D4}";

    /// <returns>The name, with a number behind it if somebody has it already.</returns>
    public static string GetFree(ServerCall call, string name)
    {
        string free = name;
        for (int number = 2; call.Store.Find<NicknameCode>(free.ToLowerInvariant()) != null; number++)
            free = $"{name} {number}";
        return free;
    }

    private sealed class NicknameCode
    {
        public int Last { get; set; }
    }
}
