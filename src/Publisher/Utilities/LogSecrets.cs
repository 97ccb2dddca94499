using System.Text.RegularExpressions;

namespace ZorvSDK.Core;

/// <summary>Keeps tokens, session secrets, transfer codes and phone numbers out of the logs.</summary>
public static partial class LogSecrets
{
    private const string Names =
        """
        ( \w*token | token_?id | \w*secret | session(_?id)? | \w*auth_?code | transfer_?code | payment_?key
            | e164 | \w*phone_?number )
        """;

    private const RegexOptions Options = RegexOptions.IgnorePatternWhitespace | RegexOptions.IgnoreCase | RegexOptions.Singleline;

    // Patterns instead of parsers, because logs also show broken JSON and JSON inside JSON texts.
    [GeneratedRegex(
        $"""
        (?<name> (?<quote>\\*") {Names} \k<quote> \s* : \s* )
        ( \k<quote> .*? ( (?<!\\)\k<quote> | $ ) | [-+.\d]+ )
        """,
        Options)]
    private static partial Regex SecretMember { get; }

    [GeneratedRegex($"(?<tag> < {Names} \\b [^>]* > ) [^<]*", Options)]
    private static partial Regex SecretElement { get; }

    /// <summary>Replaces the value of every secret JSON member and XML element in the text.</summary>
    public static string Mask(string text) =>
        SecretElement.Replace(SecretMember.Replace(text, "${name}${quote}***${quote}"), "${tag}***");
}
