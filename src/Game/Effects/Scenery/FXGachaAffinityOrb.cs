using System.Numerics;
using Brask;
using Engine;

/// <summary>
/// The light inside a calling lamp. With a light and a flare it brightens while the player uncovers the hero, and its
/// particles play once; the content's orbs are pictures and have none of them.
/// </summary>
public sealed class FXGachaAffinityOrb : Component
{
    public Particles? ps;
    public CharacterPointLightController? fxLight;
    public Flare? fxflare;

    private bool psHasPlayed;
    private float originalfxLightIntensity;
    private float originalfxFlareIntensity;

    public float orbIntensity { get; set; }

    protected override void OnStart()
    {
        orbIntensity = 0;
        if (fxLight != null && fxflare != null)
            (originalfxLightIntensity, originalfxFlareIntensity) = (fxLight.nominalIntensity, fxflare.Brightness);
    }

    protected override void OnFrame()
    {
        if (ps != null && orbIntensity > 0 && !psHasPlayed)
        {
            ps.Play();
            Transform.LocalPosition = Vector3.Zero;
            psHasPlayed = true;
        }
        if (fxLight == null || fxflare == null)
            return;
        fxflare.Tint = fxflare.Tint.WithAlpha(originalfxFlareIntensity * orbIntensity);
        fxLight.nominalIntensity = originalfxLightIntensity * orbIntensity;
    }
}
