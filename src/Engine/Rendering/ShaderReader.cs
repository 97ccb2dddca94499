/*
 * Turns shader text into versions and their passes by splitting it in stages. Read pastes in the
 * includes and cuts at #detail, ReadVersion cuts each piece at #pass and #picture, and ReadPass
 * cuts a mesh pass at #vertex and #fragment. At each level, the text before the first directive is
 * shared by the pieces after it. Mesh uniforms are collected from the assembled GLSL, so they
 * include those of the common and shared code.
 */
using System.Globalization;
using System.Numerics;
using System.Reflection;
using System.Text;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Parses shader files. The format is described in docs/engine.md, section 10.</summary>
internal static partial class ShaderReader
{
    private const string DETAIL = "#detail";
    private const string PASS = "#pass";
    private const string PICTURE = "#picture";
    private const string VERTEX = "#vertex";
    private const string FRAGMENT = "#fragment";

    /// <summary>
    /// Loaded once, when the class is initialized, and put into both stages of each mesh pass.
    /// </summary>
    private static readonly string common = ReadBuiltIn("common");

    public static string ReadBuiltIn(string name)
    {
        using var stream = Assembly.GetExecutingAssembly().GetManifestResourceStream($"Engine.Shaders.{name}.glsl")
            ?? throw new FileNotFoundException($"The engine has no shader '{name}'");
        return new StreamReader(stream).ReadToEnd();
    }

    /// <summary>The versions of a file, the highest detail first.</summary>
    /// <exception cref="FormatException">Says what is wrong with it.</exception>
    public static ShaderVersion[] Read(string name, string text)
    {
        // Only the text before the included file's first pass is pasted, so a complete shader can
        // be included for its shared code. Pasted text isn't searched for further includes.
        text = Include().Replace(text, static line => Split(ReadBuiltIn(line.Groups["name"].Value), PASS, PICTURE)[0].Text);
        var parts = Split(text, DETAIL);
        // Without #detail there is one version, of detail 0. The descending order matters because
        // Shader takes the first version within the limit: with details 200 and 100 and a limit of
        // 150, it skips 200 and takes 100.
        return parts.Count == 1
            ? [ReadVersion(name, 0, parts[0].Text)]
            : [.. parts.Skip(1)
                .Select(part => ReadVersion(name, (int)Values.Number(part.Line), parts[0].Text + part.Text))
                .OrderByDescending(version => version.Detail)];
    }

    /// <summary>The uniforms that the GLSL code declares.</summary>
    public static IEnumerable<ShaderInput> FindInputs(string code)
    {
        foreach (Match match in Uniform().Matches(code))
        {
            ShaderInputKind? kind = match.Groups["type"].Value switch
            {
                "float" => ShaderInputKind.Number,
                "vec2" => ShaderInputKind.Vector2,
                "vec3" => ShaderInputKind.Vector3,
                "vec4" => ShaderInputKind.Vector4,
                "int" => ShaderInputKind.Keyword,
                "mat4" => ShaderInputKind.Matrix,
                "sampler2D" => ShaderInputKind.Texture,
                _ => null,
            };
            // Arrays are skipped: the engine uploads them itself with each draw.
            if (kind is { } known)
                yield return new(match.Groups["name"].Value, known, ReadDefault(match.Groups["value"].Value));
        }
    }

    private static ShaderVersion ReadVersion(string name, int detail, string text)
    {
        var parts = Split(text, PASS, PICTURE);
        // Split always returns the leading text, so a single part means that no directive was
        // found.
        if (parts.Count == 1)
            throw new FormatException($"The shader '{name}' has neither {PASS} nor {PICTURE}");
        string shared = parts[0].Text;
        return new(
            detail,
            [.. parts.Where(part => part.Word == PASS).Select(part => ReadPass(name, shared, part.Line, part.Text))],
            [.. parts.Where(part => part.Word == PICTURE).Select(part => ReadPicture(name, shared + part.Text, part.Line))]);
    }

    private static ShaderPass ReadPass(string shader, string shared, string line, string text)
    {
        var options = new PassOptions(shader, line);
        var halves = Split(text, VERTEX, FRAGMENT);
        // Each stage becomes a complete source. "#vertex" yields "#define VERTEX", placed after
        // #version, which GLSL wants first, and before the common code, which can then tell the
        // stages apart.
        string vertex = Half(VERTEX), fragment = Half(FRAGMENT);
        // If both stages declare a uniform, the vertex stage's kind and default are kept.
        var pass = new ShaderPass
        {
            Name = options.Name,
            Vertex = vertex,
            Fragment = fragment,
            Inputs = [.. FindInputs(vertex).Concat(FindInputs(fragment)).DistinctBy(input => input.Name)],
            When = options.TakeNames("when"),
            Any = options.TakeNames("any"),
            Unless = options.TakeNames("unless"),
            Culling = options.Take("cull", Culling.Back),
            Blend = options.TakeBlend(null),
            Depth = options.Take("depth", DepthMode.Write),
        };
        options.End();
        return pass;

        // Code before the first stage is shared by both stages.
        string Half(string word) => halves.Find(half => half.Word == word) is { Word: not null } half
            ? $"#version 330\n#define {word[1..].ToUpperInvariant()}\n{common}{shared}{halves[0].Text}{half.Text}"
            : throw new FormatException($"The pass '{options.Name}' has no {word}");
    }

    private static ShaderPass ReadPicture(string shader, string text, string line)
    {
        var options = new PassOptions(shader, line);
        // A picture has no stage directives: its whole text goes to UIShader. It blends with Alpha
        // unless told otherwise, while a mesh pass doesn't blend by default.
        var pass = UIShader.MakePass(options.Name, text, options.TakeBlend(BlendMode.Alpha));
        options.End();
        return pass;
    }

    /// <summary>Splits the text at lines that start with one of the directives. The first entry is the text before them.</summary>
    private static List<(string? Word, string Line, string Text)> Split(string text, params string[] directives)
    {
        var parts = new List<(string? Word, string Line, string Text)>();
        var (word, rest) = ((string?)null, "");
        var body = new StringBuilder();
        foreach (string line in text.Split('\n'))
        {
            // A directive counts only at the very start of a line; an indented one stays ordinary
            // text.
            if (Array.Find(directives, word => line.StartsWith(word, StringComparison.Ordinal)) is not { } next)
            {
                body.Append(line).Append('\n');
                continue;
            }
            // Stores the piece that ends here under the directive that opened it, then remembers
            // the new one. The lines "a", "#pass Main", "b" give (null, "", "a\n") and ("#pass",
            // "Main", "b\n").
            parts.Add((word, rest, body.ToString()));
            (word, rest) = (next, line[next.Length..].Trim());
            body.Clear();
        }
        // The last piece has no directive after it to store it.
        parts.Add((word, rest, body.ToString()));
        return parts;
    }

    /// <summary>Reads "0.5" or "vec3(0.1, 0.2, 0.3)". One number fills a whole vector.</summary>
    private static Vector4 ReadDefault(string text)
    {
        // Starts after the parenthesis, so that the 3 of "vec3" isn't taken for a value. Without
        // one, IndexOf gives -1 and the search starts at 0.
        var numbers = Number().Matches(text[(text.IndexOf('(') + 1)..]).Select(number => float.Parse(number.Value, CultureInfo.InvariantCulture)).ToArray();
        // "0.5" gives 0.5 in all four parts, "vec2(1, 2)" gives (1, 2, 0, 0), and a missing
        // default gives zeros.
        return numbers switch
        {
            [] => default,
            [var one] => new(one),
            _ => new(numbers[0], numbers[1], numbers.ElementAtOrDefault(2), numbers.ElementAtOrDefault(3)),
        };
    }

    /// <summary>
    /// The name must be followed by a default or the semicolon, so "uniform vec4 lights[4];"
    /// doesn't match.
    /// </summary>
    [GeneratedRegex(@"\buniform\s+(?<type>\w+)\s+(?<name>\w+)\s*(=\s*(?<value>[^;]+))?;")]
    private static partial Regex Uniform();

    [GeneratedRegex(@"^#include (?<name>\w+)", RegexOptions.Multiline)]
    private static partial Regex Include();

    /// <summary>
    /// Accepts "-2" and ".5"; "2." is read as 2.
    /// </summary>
    [GeneratedRegex(@"-?\d*\.?\d+")]
    private static partial Regex Number();
}
