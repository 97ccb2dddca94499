/*
 * Writes two erosion colours into the renderer's overrides, chosen by affinity from
 * MasterRenderGlobals. SetAffinity changes the affinity and applies it at once, while OnStart
 * applies whatever value the component already holds.
 */
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik;

/// <summary>Colours the erosion of a dying character, and the effects it plays, by its affinity.</summary>
public sealed class ErosionMaterialOverride : Component
{
    public SimMercenaryData.AffinityTypes affinityType;
    public Renderer? ThisRenderer;

    public void SetAffinity(SimMercenaryData.AffinityTypes affinity)
    {
        affinityType = affinity;
        // NEUTRAL and ALL name no single element, so they take the "linen" tones. Their erosion
        // colours come from the default case in GetColors, which is the fire pair.
        bool isElemental = affinity is not (SimMercenaryData.AffinityTypes.NEUTRAL or SimMercenaryData.AffinityTypes.ALL);
        Get<Model>()?.Tones = isElemental ? SimMercenaryData.AffinityNames[(int)affinity] : "linen";
        Init();
    }

    public void Init()
    {
        ThisRenderer ??= Get<Renderer>();
        ThisRenderer?.Overrides().Set("_ErosionOneSearColor", GetColorOne());
        ThisRenderer?.Overrides().Set("_ErosionTwoSearColor", GetColorTwo());
    }

    public Color GetColorOne() => GetColors().One;

    public Color GetColorTwo() => GetColors().Two;

    protected override void OnStart() => Init();

    /// <summary>
    /// Black and white stand in while no globals exist. Calling Init again later picks up the real
    /// colours, since nothing is cached here.
    /// </summary>
    private (Color One, Color Two) GetColors() => MasterRenderGlobals.Instance is not { } globals
        ? (Color.Black, Color.White)
        : affinityType switch
        {
            SimMercenaryData.AffinityTypes.WATER => (globals._WaterOneErosionColor, globals._WaterTwoErosionColor),
            SimMercenaryData.AffinityTypes.WIND => (globals._WindOneErosionColor, globals._WindTwoErosionColor),
            SimMercenaryData.AffinityTypes.HOLY => (globals._HolyOneErosionColor, globals._HolyTwoErosionColor),
            SimMercenaryData.AffinityTypes.EVIL => (globals._EvilOneErosionColor, globals._EvilTwoErosionColor),
            _ => (globals._FireOneErosionColor, globals._FireTwoErosionColor),
        };
}
