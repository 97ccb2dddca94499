using Engine;

namespace Brask.Sarvik.Sample;

/// <summary>Who goes to the battle, and under which name.</summary>
public sealed class SampleParty
{
    private readonly List<SampleHero> heroes = [.. SampleHeroes.Own.Take(3)];

    public Signal Changed = new();

    public IReadOnlyList<SampleHero> Heroes => heroes;

    public int Might => heroes.Sum(hero => hero.Might);

    /// <summary>The player's own words, or nothing.</summary>
    public string Name
    {
        get;
        set
        {
            field = value.Trim();
            Changed.Raise();
        }
    } = "";

    /// <summary>Adds or removes the hero. The party can't be empty.</summary>
    public void Toggle(SampleHero hero)
    {
        if (heroes is [var last] && last == hero)
            return;
        if (!heroes.Remove(hero))
            heroes.Add(hero);
        Changed.Raise();
    }
}
