namespace Brask.Server;

/// <summary>A nickname is a name, "#" and a code that tells equal names apart.</summary>
internal static class Nicknames
{
    public static string WithCode(ServerCall call, string name) => $"{name}#{++call.Store.GetOrAdd<NicknameCode>(name.ToLowerInvariant()).Last:D4}";

    private sealed class NicknameCode
    {
        public int Last { get; set; }
    }
}
