using System.Text.RegularExpressions;

namespace Brask.Server;

/// <summary>Checks the names that players give to themselves, their heroes, castles and clans.</summary>
public static class Names
{
    /// <returns>The name without spaces at its ends.</returns>
    /// <exception cref="Refusal">It is too short, too long or holds forbidden characters.</exception>
    public static string Check(string name, int minLength, int maxLength, string? pattern)
    {
        name = name.Trim();
        Refusal.Unless(name.Length >= minLength && name.Length <= maxLength && Regex.IsMatch(name, pattern ?? ""), "ID_ERROR_NAME_NOT_ALLOWED");
        return name;
    }
}
