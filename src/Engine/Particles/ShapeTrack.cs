using System.Numerics;

namespace Engine;

/// <summary>Draws a flat shape, or a band bent around a circle.</summary>
internal sealed class ShapeTrack(EffectJson json, string on) : EffectTrack(json, on)
{
    public string Shape { get; } = json.Text("mesh")!;

    private readonly Curve size = json.Curve("size", 1);
    private readonly Curve alpha = json.Curve("alpha", 1);

    /// <summary>Stretches a flat shape's x, a band's y.</summary>
    private readonly Curve wide = json.Curve("wide", 1);

    /// <summary>Added to the tone of each part.</summary>
    private readonly Curve heat = json.Curve("heat", 0);

    /// <summary>In degrees. Only z turns flat shapes.</summary>
    private readonly VectorCurve turn = json.Point("rot");

    /// <summary>The number of copies, spaced evenly around the vertical axis.</summary>
    private readonly int copies = json.Int("copies", 1);

    /// <summary>The rotation of all copies around the vertical axis, in degrees.</summary>
    private readonly Curve orbit = json.Curve("orbit", 0);

    private readonly Facing face = json.Choice("face", Facing.Camera);

    // The remaining curves bend bands. Angles are degrees: 0 is ahead, 90 to the left.
    private readonly Curve radius = json.Curve("r", 1);
    private readonly Curve from = json.Curve("from", 0);
    private readonly Curve to = json.Curve("to", 360);
    private readonly Curve rise = json.Curve("rise", 0);
    private readonly Curve lean = json.Curve("lean", 0);

    public override bool IsVisible => true;

    public override float Radius =>
        Position.MaxLength + (radius.MaxAbsValue + rise.MaxAbsValue + 2 * MathF.Max(1, wide.MaxAbsValue)) * size.MaxAbsValue;

    public override void Draw(PlayedTrack run, float time, EffectPainter painter)
    {
        float size = this.size.At(time) * painter.Size, wide = this.wide.At(time);
        if (size == 0 || wide == 0)
            return;
        painter.SetTones(run.Tones, heat.At(time), alpha.At(time));
        for (int i = 0; i < copies; i++)
        {
            painter.SetOrigin(Position.At(time), orbit.At(time) + 360f * i / copies, Push.At(time));
            if (run.Shape is FlatShape flat)
                painter.Add(flat, face, new Vector2(size * wide, size), turn.Z.At(time));
            else if (run.Shape is BandShape band)
                painter.Add(band, BendAt(time, size, wide), turn.At(time));
        }
    }

    private Bend BendAt(float time, float size, float wide) =>
        new(radius.At(time) * size, wide * size, from.At(time), to.At(time), rise.At(time) * size, lean.At(time));
}
