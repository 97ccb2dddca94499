using System.Text;

namespace Engine;

/// <summary>
/// Leaves out control characters other than line breaks and tabs. The log quotes what players and servers sent, and a
/// terminal obeys such characters.
/// </summary>
internal sealed class TerminalWriter(TextWriter terminal) : TextWriter
{
    public override Encoding Encoding => terminal.Encoding;

    public override void Write(char value) => terminal.Write(Clean(value));

    public override void Write(string? value) => terminal.Write(Clean(value));

    public override void WriteLine() => terminal.WriteLine();

    public override void WriteLine(string? value) => terminal.WriteLine(Clean(value));

    public override void Flush() => terminal.Flush();

    private static string? Clean(string? text) => text?.Any(letter => Clean(letter) != letter) == true ? string.Concat(text.Select(Clean)) : text;

    private static char Clean(char letter) => char.IsControl(letter) && letter is not ('\n' or '\t') ? ' ' : letter;
}
