namespace Engine;

/// <summary>The names that the game gives to the 32 layers.</summary>
public static class Layers
{
    public const int COUNT = 32;

    private static readonly string[] names = new string[COUNT];

    public static void Name(int layer, string name) => names[layer] = name;

    /// <summary>By name or number.</summary>
    /// <exception cref="FormatException">There is no such layer.</exception>
    public static int Get(string nameOrNumber) =>
        uint.TryParse(nameOrNumber, out uint number) && number < COUNT ? (int)number
        : Array.IndexOf(names, nameOrNumber) is >= 0 and int named && nameOrNumber.Length > 0 ? named
        : throw new FormatException($"There is no layer '{nameOrNumber}'{Suggestions.HintOrAll(nameOrNumber, [.. names.Where(name => name is not null)])}");
}
