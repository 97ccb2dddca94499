/*
 * Decides which point lights the set admits and packs them into sixteen slots for the shaders.
 * SetupPointLight and RemovePointLight keep two capped lists, and the gathering methods feed
 * lights into them from the scenes or the selector. WritePointLights then lays the lists end to
 * end, environment lights first, and PackPointLight puts each slot into a matrix row or vector
 * component. Reference counts on the lights record how many lists hold them, so the lists should
 * change only through these methods.
 */
using System.Numerics;
using Engine;

namespace Brask;

// Which point lights shine, and how they are packed for the shaders: four data sets of four lights each.
public sealed partial class RenderGlobals
{
    public const int kNumPointLightDataSets = 4;
    public const int kMaxNumPointLights = 16;
    /// <summary>
    /// Together with kNumCharacterPointLights this makes 16. If the sum exceeded
    /// kMaxNumPointLights, the last character lights would be admitted but never written.
    /// </summary>
    public const int kNumEnvironmentPointLights = 6;
    public const int kNumCharacterPointLights = 10;

    /// <summary>
    /// Has to be 4, because a slot's remainder selects a matrix row and a vector component.
    /// </summary>
    private const int LightsPerDataSet = kMaxNumPointLights / kNumPointLightDataSets;
    private const string PriorityTag = "Point Light Priority";

    /// <summary>
    /// Built once, so that writing a frame doesn't assemble strings. Data set 2, for example, uses
    /// "_PointLightPositions2".
    /// </summary>
    private static readonly (UniformName Positions, UniformName Colors, UniformName Intensities, UniformName Multipliers)[] pointLightShaderPropertyNames =
    [
        .. Enumerable.Range(0, kNumPointLightDataSets).Select(i => (
            new UniformName($"_PointLightPositions{i}"), new UniformName($"_PointLightColors{i}"),
            new UniformName($"_PointLightIntensities{i}"), new UniformName($"_PointLightMultipliers{i}"))),
    ];

    private static readonly UniformName pointLightRange = "_PointLightRange", effectLightsOn = "EFFECT_LIGHTS_ON", complexPlayOff = "ENV_COMPLEX_PLAY_OFF";

    /// <summary>The admitted lights, oldest first.</summary>
    public List<EnvironmentPointLightController> EnvironmentPointLights { get; } = [];

    /// <inheritdoc cref="EnvironmentPointLights"/>
    public List<CharacterPointLightController> CharacterPointLights { get; } = [];

    /// <summary>
    /// These four arrays are refilled in place by WritePointLights, so changes made from outside
    /// last only until its next run.
    /// </summary>
    public Matrix4x4[] PointLightPositions { get; } = new Matrix4x4[kNumPointLightDataSets];
    public Matrix4x4[] PointLightColors { get; } = new Matrix4x4[kNumPointLightDataSets];
    public Vector4[] PointLightIntensities { get; } = new Vector4[kNumPointLightDataSets];
    public Vector4[] PointLightMultipliers { get; } = new Vector4[kNumPointLightDataSets];

    /// <summary>
    /// A light with an empty id suits any set. Otherwise its id must equal the one that the
    /// selector gives this set, so without a selector a light with a non-empty id is refused.
    /// </summary>
    public bool ShouldUsePointLight(PointLightController light) => light.id == "" || RenderGlobalsSelector.Instance?.GetId(this) == light.id;

    /// <summary>When the list is full, the oldest light goes.</summary>
    public void SetupPointLight(EnvironmentPointLightController light)
    {
        // Checked before anything is removed, so a repeated or refused light pushes no other out.
        // This also lets the gathering methods run more than once without counting a light twice.
        if (EnvironmentPointLights.Contains(light) || !ShouldUsePointLight(light))
            return;
        if (EnvironmentPointLights.Count >= kNumEnvironmentPointLights)
            RemovePointLight(EnvironmentPointLights[0]);
        light.environmentRefCount++;
        EnvironmentPointLights.Add(light);
    }

    /// <summary>When the list is full, the oldest light without priority goes.</summary>
    public void SetupPointLight(CharacterPointLightController light)
    {
        if (CharacterPointLights.Contains(light) || !ShouldUsePointLight(light))
            return;
        // An eleventh light replaces the first one whose tag isn't PriorityTag. If all ten have
        // the tag, the oldest goes anyway, so the list never outgrows its cap here.
        if (CharacterPointLights.Count >= kNumCharacterPointLights)
            RemovePointLight(CharacterPointLights.Find(static other => other.Object.Tag != PriorityTag) ?? CharacterPointLights[0]);
        light.characterRefCount++;
        CharacterPointLights.Add(light);
    }

    /// <summary>
    /// The count falls only if the light was really in the list, which pairs each decrement with an
    /// earlier increment. While another set still holds the light, hasBeenSetup stays as it is.
    /// </summary>
    public void RemovePointLight(EnvironmentPointLightController light)
    {
        if (EnvironmentPointLights.Remove(light) && --light.environmentRefCount <= 0)
            light.hasBeenSetup = false;
    }

    public void RemovePointLight(CharacterPointLightController light)
    {
        if (CharacterPointLights.Remove(light) && --light.characterRefCount <= 0)
            light.hasBeenSetup = false;
    }

    public void GatherPointLightsInScene()
    {
        Scenes.All<EnvironmentPointLightController>().ForEach(SetupPointLight);
        Scenes.All<CharacterPointLightController>().ForEach(SetupPointLight);
    }

    private void AdmitRegisteredPointLights()
    {
        RenderGlobalsSelector.Instance?.CharacterPointLights.ForEach(SetupPointLight);
        RenderGlobalsSelector.Instance?.EnvironmentPointLights.ForEach(SetupPointLight);
    }

    private void WritePointLights()
    {
        // Two environment and three character lights take slots 0 to 1 and 2 to 4, and slots 5 to
        // 15 are packed as empty.
        int firstCharacterSlot = EnvironmentPointLights.Count, endOfLitSlots = 0;
        for (int slot = 0; slot < kMaxNumPointLights; slot++)
        {
            PointLightController? light = slot < firstCharacterSlot ? EnvironmentPointLights[slot]
                : slot - firstCharacterSlot < CharacterPointLights.Count ? CharacterPointLights[slot - firstCharacterSlot]
                : null;
            // An inactive light keeps its slot but is packed as empty, so the lights behind it
            // don't move.
            light = light.Live() is { IsActive: true } ? light : null;
            // Empty slots are packed too, which clears what a removed light left there.
            PackPointLight(slot, light);
            // The end is one past the last slot that shines. In the example above, if only slots 0
            // and 3 shine, it is 4, and the dark slot 2 stays inside the range.
            if (light is { currentIntensity: > 0 })
                endOfLitSlots = slot + 1;
        }
        for (int i = 0; i < kNumPointLightDataSets; i++)
        {
            var names = pointLightShaderPropertyNames[i];
            ShaderGlobals.Set(names.Positions, PointLightPositions[i]);
            ShaderGlobals.Set(names.Colors, PointLightColors[i]);
            ShaderGlobals.Set(names.Intensities, PointLightIntensities[i]);
            ShaderGlobals.Set(names.Multipliers, PointLightMultipliers[i]);
        }
        // These let the shader skip empty slots, and the per-pixel pass while no effect shines.
        ShaderGlobals.Set(pointLightRange, new Vector2(firstCharacterSlot, endOfLitSlots));
        // The end passes the first character slot only if some character light shines. The pass
        // also stays off while the complexPlayOff global has a non-zero X; a global that isn't
        // found doesn't block it.
        ShaderGlobals.Set(effectLightsOn, endOfLitSlots > firstCharacterSlot && ShaderGlobals.Find(complexPlayOff) is not { X: not 0 });
    }

    private void PackPointLight(int slot, PointLightController? light)
    {
        // Slot 6 gives data set 1 and row 2.
        var (dataSet, row) = Math.DivRem(slot, LightsPerDataSet);
        var color = light?.currentColor ?? Color.Clear;
        PointLightPositions[dataSet][row] = new(light?.Transform.WorldPosition ?? default, 0);
        PointLightColors[dataSet][row] = new(color.R, color.G, color.B, color.A);
        PointLightIntensities[dataSet][row] = light?.currentIntensity ?? 0;
        // The shader gets the reciprocal, so a multiplier of 4 is sent as 0.25. Zero is sent as 0
        // rather than divided by, and so is an empty slot.
        PointLightMultipliers[dataSet][row] = light is { multiplier: not 0 } ? 1 / light.multiplier : 0;
    }
}
