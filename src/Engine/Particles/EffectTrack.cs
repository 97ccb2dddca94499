namespace Engine;

/// <summary>
/// One element of an effect, with its position and time span. Times are seconds; curves are relative to the track's start.
/// </summary>
internal abstract class EffectTrack(EffectJson json, string on)
{
    /// <summary>Its attachment point: source, flight, impact and so on.</summary>
    public string On { get; } = json.Text("on") ?? on;

    public float At { get; } = json.Seconds("at") ?? 0;

    /// <summary>Null means until the effect ends.</summary>
    public float? Duration { get; } = json.Seconds("for");

    public VectorCurve Position { get; } = json.Point("pos");

    /// <summary>An offset towards the camera.</summary>
    public Curve Push { get; } = json.Curve("push", 0);

    /// <summary>Overrides the effect's tones.</summary>
    public string? Tones { get; } = json.Text("tones");

    /// <summary>Whether the track itself draws until its end. Sparks have their own lifetime.</summary>
    public virtual bool IsVisible => false;

    /// <summary>The time at which it last emits something.</summary>
    public virtual float LastBirth => At;

    /// <summary>Its bounding radius around the attachment point.</summary>
    public virtual float Radius => 0;

    /// <param name="from">Exclusive.</param>
    public bool BeginsWithin(float from, float until) => At > from && At <= until;

    /// <param name="duration">The effect's duration.</param>
    public float LengthIn(float duration) => Duration ?? duration - At;

    public float EndIn(float duration) => At + LengthIn(duration);

    /// <param name="time">Since the track began.</param>
    public virtual void Draw(PlayedTrack run, float time, EffectPainter painter)
    {
    }
}
