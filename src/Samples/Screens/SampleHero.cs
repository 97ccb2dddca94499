using Engine;

namespace Brask.Sarvik.UI;

/// <summary>What a card shows of a made-up hero.</summary>
internal sealed record SampleHero(
    Sprite? Ground, Sprite? Portrait, Sprite? Frame, Sprite? Affinity, Sprite? Class,
    Color Rarity, Sprite? Star, int Stars, string Level, string Might);
