using System.Globalization;
using System.Numerics;
using System.Reflection;
using System.Text;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// Reads shader files. Lines of their own divide them: <c>#detail 200</c> begins the version for that detail and above,
/// <c>#pass surface cull=back blend=none depth=write when=Keyword</c> a pass, <c>#vertex</c> and <c>#fragment</c> its two
/// halves. What stands before the first pass belongs to all passes of the version.
/// </summary>
internal static partial class ShaderReader
{
    private static readonly string common = ReadBuiltIn("common");

    public static string ReadBuiltIn(string name)
    {
        using var stream = Assembly.GetExecutingAssembly().GetManifestResourceStream($"Engine.Shaders.{name}.glsl")
            ?? throw new FileNotFoundException($"The engine has no shader '{name}'");
        return new StreamReader(stream).ReadToEnd();
    }

    public static (int Detail, ShaderPass[] Passes)[] Read(string name, string text)
    {
        var versions = new List<(int Detail, ShaderPass[] Passes)>();
        var parts = Cut(text, "#detail");
        if (parts.Count == 1)
            return [(0, ReadPasses(name, parts[0].Text))];
        foreach (var (line, body) in parts.Skip(1))
            versions.Add((int.Parse(line, CultureInfo.InvariantCulture), ReadPasses(name, parts[0].Text + body)));
        return [.. versions.OrderByDescending(version => version.Detail)];
    }

    private static ShaderPass[] ReadPasses(string name, string text)
    {
        var parts = Cut(text, "#pass");
        if (parts.Count == 1)
            throw new FormatException($"The shader '{name}' has no #pass");
        return [.. parts.Skip(1).Select(pass => ReadPass(name, parts[0].Text, pass.Line, pass.Text))];
    }

    private static ShaderPass ReadPass(string shader, string shared, string line, string text)
    {
        var words = Values.Words(line);
        var options = words.Skip(1).Select(word => word.Split('=')).ToDictionary(option => option[0], option => option[^1]);
        string name = $"{shader}/{words.FirstOrDefault()}";
        // What stands before the first half belongs to both.
        string vertex = Half("#vertex"), fragment = Half("#fragment");
        return new()
        {
            Name = name,
            Vertex = vertex,
            Fragment = fragment,
            Inputs = [.. FindInputs(vertex).Concat(FindInputs(fragment)).DistinctBy(input => input.Name)],
            When = options.Remove("when", out string? keyword) ? new ValueName(keyword) : default(ValueName?),
            Culling = Option("cull", Culling.Back),
            Blend = options.Remove("blend", out string? blend) && blend != "none" ? Enum.Parse<Blend>(blend, ignoreCase: true) : null,
            Depth = Option("depth", DepthUse.Write),
        };

        string Half(string word)
        {
            int start = text.IndexOf(word, StringComparison.Ordinal);
            if (start < 0)
                throw new FormatException($"The pass '{name}' has no {word}");
            int other = text.IndexOf(word == "#vertex" ? "#fragment" : "#vertex", start, StringComparison.Ordinal);
            string code = text[(start + word.Length)..(other < 0 ? text.Length : other)];
            return new StringBuilder("#version 330\n").Append("#define ").Append(word[1..].ToUpperInvariant()).Append('\n')
                .Append(common).Append(shared).Append(text.AsSpan(0, text.IndexOf('#'))).Append(code).ToString();
        }

        T Option<T>(string option, T usual) where T : struct, Enum =>
            !options.TryGetValue(option, out string? value) ? usual
            : Enum.TryParse<T>(value, ignoreCase: true, out var known) ? known
            : throw new FormatException($"The pass '{name}' says {option}={value}, which is none of {string.Join(", ", Enum.GetNames<T>()).ToLowerInvariant()}");
    }

    /// <summary>The text before the first line that begins with that word, then each such line's rest with what follows.</summary>
    private static List<(string Line, string Text)> Cut(string text, string word)
    {
        var parts = new List<(string Line, StringBuilder Text)> { ("", new()) };
        foreach (string line in text.Split('\n'))
            if (line.StartsWith(word, StringComparison.Ordinal))
                parts.Add((line[word.Length..].Trim(), new()));
            else
                parts[^1].Text.Append(line).Append('\n');
        return [.. parts.Select(part => (part.Line, part.Text.ToString()))];
    }

    private static IEnumerable<ShaderInput> FindInputs(string code)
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
            // The engine hands over a mesh's own place and joints with each draw.
            if (kind is { } known && match.Groups["name"].Value is not "toWorld" and var name)
                yield return new(name, known, ReadDefault(match.Groups["value"].Value));
        }
    }

    /// <summary>Reads "0.5" or "vec3(0.1, 0.2, 0.3)". One number fills a whole vector.</summary>
    private static Vector4 ReadDefault(string text)
    {
        var numbers = Number().Matches(text[(text.IndexOf('(') + 1)..]).Select(number => float.Parse(number.Value, CultureInfo.InvariantCulture)).ToArray();
        return numbers switch
        {
            [] => default,
            [var one] => new(one),
            _ => new(numbers[0], numbers[1], numbers.ElementAtOrDefault(2), numbers.ElementAtOrDefault(3)),
        };
    }

    [GeneratedRegex(@"^\s*uniform\s+(?<type>\w+)\s+(?<name>\w+)\s*(=\s*(?<value>[^;]+))?;", RegexOptions.Multiline)]
    private static partial Regex Uniform();

    [GeneratedRegex(@"-?\d*\.?\d+")]
    private static partial Regex Number();
}
