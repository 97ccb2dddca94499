using Engine;

namespace Brask.Sarvik;

/// <summary>Keeps a colour gradient for editing tools.</summary>
public sealed class GradientContainer
{
    public Gradient? colorGradient;

    public static Gradient DeepCopy(Gradient source) => new(source.Keys);

    public Gradient GradientField(string label, Gradient source) => DeepCopy(colorGradient = DeepCopy(source));
}
