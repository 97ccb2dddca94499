/*
 * Receives the simulation's text output, dropping messages and warnings in empty methods and
 * passing errors to the gameplay channel.
 */
using System.Text.RegularExpressions;
using Brask.Pellam;

namespace Brask;

/// <summary>The simulation's console. Only errors reach the log.</summary>
public static partial class SimConsoleLog
{
    [GeneratedRegex("<color=[^>]*>")]
    private static partial Regex OpeningColorTag { get; }

    public static void Log(string text)
    {
    }

    public static void LogWarning(string text)
    {
    }

    public static void LogError(string text) => LogManager.LogError(text, LogChannel.GAMEPLAY);

    /// <summary>
    /// Both replacements are case-sensitive, so a tag in capitals stays in the text.
    /// </summary>
    public static string StripColorTags(string text) => OpeningColorTag.Replace(text.Replace("</color>", ""), "");
}
