/*
 * Gives each distinct string a number, its index in a shared list, so that names compare as
 * integers.
 */
namespace Engine;

/// <summary>An interned uniform name. Hot paths resolve it once and keep it.</summary>
public readonly record struct UniformName
{
    private static readonly Dictionary<string, int> numbers = [];
    private static readonly List<string> names = [];

    public UniformName(string name)
    {
        if (!numbers.TryGetValue(name, out int number))
        {
            // Count is read before the add, so the number is the index that the name is about to
            // take: 0, then 1.
            numbers[name] = number = names.Count;
            names.Add(name);
        }
        Number = number;
    }

    internal int Number { get; }

    public static implicit operator UniformName(string name) => new(name);

    public override string ToString() => names[Number];
}
