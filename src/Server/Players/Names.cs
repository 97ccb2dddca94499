using System.Text;
using System.Text.RegularExpressions;
using static System.Globalization.UnicodeCategory;

namespace Brask.Server;

/// <summary>Checks the names that players give to themselves, their heroes, castles and clans, and what they write.</summary>
public static class Names
{
    /// <summary>The fillers of the Korean alphabet, which count as letters, and the Braille cell without a dot.</summary>
    private static readonly int[] blankLetters = [0x115F, 0x1160, 0x3164, 0xFFA0, 0x2800];

    /// <returns>The name without spaces at its ends.</returns>
    /// <exception cref="Refusal">It is too short, too long or holds forbidden characters.</exception>
    public static string Check(string name, int minLength, int maxLength, string? pattern)
    {
        name = name.Trim();
        Refusal.Unless(IsVisible(name) && name.Length >= minLength && name.Length <= maxLength && Regex.IsMatch(name, pattern ?? ""), "ID_ERROR_NAME_NOT_ALLOWED");
        return name;
    }

    /// <returns>The text with a space for each line break and other control character.</returns>
    public static string OnOneLine(string text) => string.Concat(text.Select(letter => char.IsControl(letter) ? ' ' : letter));

    /// <returns>Whether there is anything to see in the text.</returns>
    public static bool IsVisible(string text) => text.EnumerateRunes().Any(letter => !blankLetters.Contains(letter.Value) && Rune.GetUnicodeCategory(letter) is not
        (Control or Format or SpaceSeparator or LineSeparator or ParagraphSeparator or NonSpacingMark or EnclosingMark or OtherNotAssigned));
}
