namespace Engine;

/// <summary>One thing of an effect: what it is, where, and from when to when. Times are seconds, curves count from its beginning.</summary>
internal abstract class EffectTrack(EffectJson words, string on)
{
    /// <summary>The place that it belongs to: source, flight, impact and so on.</summary>
    public string On { get; } = words.Text("on") ?? on;

    public float At { get; } = words.Seconds("at") ?? 0;

    /// <summary>Null lasts as long as the effect.</summary>
    public float? Duration { get; } = words.Seconds("for");

    public VectorCurve Position { get; } = words.Point("pos");

    /// <summary>How far it comes towards the camera.</summary>
    public Curve Push { get; } = words.Curve("push", 0);

    /// <summary>Its own in place of the effect's.</summary>
    public string? Tones { get; } = words.Text("tones");

    /// <summary>Something is there until its end. Sparks live on their own.</summary>
    public virtual bool IsVisible => false;

    /// <summary>When the last thing of it appears.</summary>
    public virtual float LastBirth => At;

    /// <summary>No part of it is ever farther from its place.</summary>
    public virtual float Radius => 0;

    /// <param name="from">Itself no longer.</param>
    public bool BeginsWithin(float from, float until) => At > from && At <= until;

    /// <param name="duration">That of the effect.</param>
    public float LengthIn(float duration) => Duration ?? duration - At;

    public float EndIn(float duration) => At + LengthIn(duration);

    /// <param name="time">Since the track began.</param>
    public virtual void Draw(PlayedTrack run, float time, EffectPainter painter)
    {
    }
}
