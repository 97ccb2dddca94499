/*
 * Splits a pass's line into a name and a dictionary of options, which the caller then takes out
 * one by one. Taking an option removes it, so whatever is left when End runs was never asked for
 * and is reported as an error. End must therefore come last.
 */
namespace Engine;

/// <summary>The line that begins a pass: its name, then options such as <c>cull=back</c>.</summary>
internal sealed class PassOptions
{
    private readonly Dictionary<string, string> options = [];

    public PassOptions(string shader, string line)
    {
        // This name stays if the line has no bare word. For shader Lit, "outline cull=back" gives
        // the name Lit/outline and sets cull to back; a repeated option keeps its last value.
        Name = shader;
        foreach (string word in Values.Words(line))
            if (word.Split('=') is [var option, var value])
                options[option] = value;
            else
                Name = $"{shader}/{word}";
    }

    public string Name { get; }

    public string? Take(string option) => options.Remove(option, out string? value) ? value : null;

    /// <summary>Reads a comma-separated list.</summary>
    public UniformName[] TakeNames(string option) => Take(option) is { } names ? [.. names.Split(',').Select(name => new UniformName(name))] : [];

    public T Take<T>(string option, T fallback) where T : struct, Enum =>
        Take(option) is not { } value ? fallback
        : Enum.TryParse<T>(value, ignoreCase: true, out var known) ? known
        : throw new FormatException($"'{Name}' says {option}={value}, which is none of {string.Join(", ", Enum.GetNames<T>()).ToLowerInvariant()}");

    /// <summary>"none" disables blending.</summary>
    public BlendMode? TakeBlend(BlendMode? fallback)
    {
        // "none" is handled apart from the enum because it yields null, while a missing option
        // yields the fallback.
        if (options.GetValueOrDefault("blend") != "none")
            return options.ContainsKey("blend") ? Take("blend", BlendMode.Alpha) : fallback;
        options.Remove("blend");
        return null;
    }

    /// <exception cref="FormatException">Something is left that no pass has.</exception>
    public void End()
    {
        if (options.Count > 0)
            throw new FormatException($"'{Name}' has an unknown option: {options.Keys.First()}");
    }
}
