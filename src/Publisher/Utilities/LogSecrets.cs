using System.Text.RegularExpressions;

namespace ZorvSDK.Core;

/// <summary>Keeps tokens, session secrets, transfer codes and phone numbers out of the logs.</summary>
public static partial class LogSecrets
{
    // A pattern instead of a parser, because logs also show broken JSON and JSON inside JSON texts.
    [GeneratedRegex(
        """
        (?<name> (?<quote>\\*")
            ( \w*token | token_?id | \w*secret | session(_?id)? | \w*auth_?code | transfer_?code | payment_?key
            | e164 | \w*phone_?number )
            \k<quote> \s* : \s* )
        ( \k<quote> .*? ( (?<!\\)\k<quote> | $ ) | [-+.\d]+ )
        """,
        RegexOptions.IgnorePatternWhitespace | RegexOptions.IgnoreCase | RegexOptions.Singleline)]
    private static partial Regex SecretMember { get; }

    /// <summary>Replaces the value of every secret JSON member in the text.</summary>
    public static string Mask(string text) => SecretMember.Replace(text, "${name}${quote}***${quote}");
}
