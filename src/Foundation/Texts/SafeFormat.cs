using System.Text.RegularExpressions;

namespace Brask.Pellam;

/// <summary>Formats with a format string that came from outside, such as a downloaded text.</summary>
public static partial class SafeFormat
{
    /// <summary>As <see cref="string.Format(string, object[])"/> in the current culture.</summary>
    /// <exception cref="FormatException">Also for a width or precision such as "{0:D999999999}", which would flood the memory.</exception>
    public static string Format(string format, params object?[] args) => HugeWidth().IsMatch(format)
        ? throw new FormatException("A width or precision is too large")
        : string.Format(format, args);

    [GeneratedRegex(@"\{\d+\s*(,\s*-?\d{4}|(,[^:}]*)?:[A-Za-z]\d{3})")]
    private static partial Regex HugeWidth();
}
