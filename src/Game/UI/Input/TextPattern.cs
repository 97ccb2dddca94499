using System.Text.RegularExpressions;
using Brask.Pellam.Services;

namespace Brask.Sarvik.UI;

/// <summary>A regular expression from the game data. A faulty or slow one can't break or freeze a text field.</summary>
internal sealed class TextPattern
{
    private static readonly TimeSpan timeout = TimeSpan.FromMilliseconds(250);

    private readonly Regex regex;

    private TextPattern(string pattern) => regex = new(pattern, RegexOptions.None, timeout);

    /// <returns>Null for an empty pattern and one that doesn't compile.</returns>
    public static TextPattern? Compile(string? pattern)
    {
        try
        {
            return string.IsNullOrEmpty(pattern) ? null : new(pattern);
        }
        catch (ArgumentException)
        {
            return null;
        }
    }

    public static TextPattern? FindEmojiPattern() =>
        Compile(ServiceLocator.Get<IGamedataProvider>()?.Gamedata?.Constants.FindByPK("emoji_regex")?.Value);

    /// <returns>The text without what matches; null if that takes too long.</returns>
    public string? Remove(string text)
    {
        try
        {
            return regex.Replace(text, "");
        }
        catch (RegexMatchTimeoutException)
        {
            return null;
        }
    }

    public bool IsMatch(string text, bool onTimeout)
    {
        try
        {
            return regex.IsMatch(text);
        }
        catch (RegexMatchTimeoutException)
        {
            return onTimeout;
        }
    }
}
