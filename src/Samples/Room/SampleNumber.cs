using System.Numerics;
using Engine;

namespace Brask.Sarvik.Sample;

/// <summary>A damage number that rises and fades.</summary>
public sealed class SampleNumber : Component
{
    [Stored] private SampleSign _Sign = null!;
    [Stored] private Label _Text = null!;

    public void Show(SampleBlow blow)
    {
        // Those of quick blows lie beside each other.
        _Sign.Place = blow.On.Place + Vector3.UnitX * Rand.Range(-0.9f, 0.9f);
        _Text.Text = blow.Amount.Grouped();
        _Text.FontSize = blow.IsStrong ? 44 : 26;
        _Text.Color = Palette.Get(blow.On.Health == 0 ? "madder" : blow.IsStrong ? "amber" : "cream");
    }

    [Handler] private void Vanish() => Object.Destroy();
}
