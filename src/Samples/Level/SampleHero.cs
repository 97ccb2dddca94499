namespace Brask.Sarvik.Sample;

/// <summary>A made-up hero.</summary>
/// <param name="Portrait">The file of that name in the folder of heroes.</param>
/// <param name="Rarity">Like affinity and class: the word at the end of the pictures' names.</param>
public sealed record SampleHero(
    string Portrait, string Name, string Rarity, int Stars, int Level, int Might, string Affinity, string Class)
{
    /// <summary>The player who lends the hero.</summary>
    public string Owner { get; init; } = "";

    /// <summary>How long the hero can't help; empty: ready.</summary>
    public string RestsFor { get; init; } = "";
}
