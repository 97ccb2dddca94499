namespace Engine;

/// <summary>A track as one effect in the scene plays it.</summary>
internal sealed class PlayedTrack(Particles effect, int number, EffectTrack track, Tones tones, EffectShape? shape)
{
    public Particles Effect { get; } = effect;
    public int Number { get; } = number;
    public EffectTrack Track { get; } = track;
    public Tones Tones { get; } = tones;
    public EffectShape? Shape { get; } = shape;

    /// <summary>The way that was flown, for tracks that show it.</summary>
    public Ribbon? Ribbon { get; } = track is RibbonTrack ribbon ? new(ribbon.Lifetime) : null;

    /// <summary>Its time came in this pass while the effect was still giving out.</summary>
    public bool Begun { get; set; }

    /// <summary>Whether it is to be seen at that second of the effect.</summary>
    public bool Lasts(float time, float duration) => Begun && time >= Track.At && time < Track.EndIn(duration);
}
