namespace Engine;

/// <summary>The playback state of one track in one effect instance.</summary>
internal sealed class PlayedTrack(Particles effect, int number, EffectTrack track, Tones tones, EffectShape? shape)
{
    public Particles Effect { get; } = effect;
    public int Number { get; } = number;
    public EffectTrack Track { get; } = track;
    public Tones Tones { get; } = tones;
    public EffectShape? Shape { get; } = shape;

    /// <summary>The recorded path, for ribbon tracks.</summary>
    public Ribbon? Ribbon { get; } = track is RibbonTrack ribbon ? new(ribbon.Lifetime) : null;

    /// <summary>It started in this pass, while the effect was emitting.</summary>
    public bool Begun { get; set; }

    /// <summary>Whether it is visible at that time of the effect.</summary>
    public bool Lasts(float time, float duration) => Begun && time >= Track.At && time < Track.EndIn(duration);
}
