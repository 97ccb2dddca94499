/*
 * Keeps one controller for each directional light and a shadow map that follows the camera.
 * SetUpLights clears away obsolete children, creates the lights that are missing and tells each
 * one its uniforms; after that, UpdateDirectionalLights and UpdateDynamicShadows do the work of
 * each frame. Access by type goes through GetLightFromType, which fills the lights array on
 * demand. The array, lightNames and LightTypes share one order, with enum values one higher than
 * the indices. The shadow map is a child of the shadow light and is made only when shadows are
 * first wanted.
 */
using System.Numerics;
using Brask.Sarvik;
using Engine;

namespace Brask;

// The eleven directional lights, and the shadows that characters cast.
public sealed partial class RenderGlobals
{
    private const string ShadowCasterName = "EngineDirectionalDynamicShadows";

    /// <summary>
    /// Children with these names are destroyed in SetUpLights, so a scene object that has to
    /// survive must not use one of them.
    /// </summary>
    private static readonly string[] obsoleteChildren =
        ["Environment Light", "Character Light 1", "Character Light 2", "UI Light", "Particle Light", "Shadow Light", ShadowCasterName];

    /// <summary>In the order of <see cref="LightTypes"/>.</summary>
    private static readonly (string ObjectName, string Direction, string Color)[] lightNames =
    [
        ("Environment Light Diffuse", "_EnvironmentLightDiffuseDirection", "_EnvironmentLightDiffuseColor"),
        ("Environment Light Fill Diffuse", "_EnvironmentLightDiffuseDirectionFill", "_EnvironmentLightDiffuseFillColor"),
        ("Environment Light Specular", "_EnvironmentLightSpecularDirection", "_EnvironmentLightSpecularColor"),
        ("Character Light 1 Diffuse", "_CharacterLight1DiffuseDirection", "_CharacterLight1DiffuseColor"),
        ("Character Light 1 Specular", "_CharacterLight1SpecularDirection", "_CharacterLight1SpecularColor"),
        ("Character Light 2 Diffuse", "_CharacterLight2DiffuseDirection", "_CharacterLight2DiffuseColor"),
        ("Particle Light Diffuse", "_ParticleLightDiffuseDirection", "_ParticleLightDiffuseColor"),
        ("UI Light Diffuse", "_UILightDiffuseDirection", "_UILightDiffuseColor"),
        ("UI Light Specular", "_UILightSpecularDirection", "_UILightSpecularColor"),
        ("Shadow Light Default", "_ShadowLightDiffuseDirection", "_ShadowLightDiffuseColor"),
        ("Wind Direction", "_WindDirection", "_WindColor"),
    ];

    /// <summary>
    /// A cache that GetLightFromType fills. A slot is null until its light is first asked for.
    /// </summary>
    private readonly DirectionalLightController?[] lights = new DirectionalLightController?[lightNames.Length];
    /// <summary>
    /// Null until dynamic shadows are first needed; afterwards it is switched on and off rather
    /// than built again.
    /// </summary>
    private ShadowMap? shadowCaster;

    /// <summary>
    /// Values start at 1, and each is the index in lightNames plus 1. A new type needs a row at the
    /// same place in that table, and WindDirection must stay last, because GetLightFromType uses it
    /// as the upper bound.
    /// </summary>
    public enum LightTypes
    {
        EnvironmentLightDiffuse = 1,
        EnvironmentLightFillDiffuse = 2,
        EnvironmentLightSpecular = 3,
        CharacterLight1Diffuse = 4,
        CharacterLight1Specular = 5,
        CharacterLight2Diffuse = 6,
        ParticleLightDiffuse = 7,
        UILightDiffuse = 8,
        UILightSpecular = 9,
        ShadowLightDefault = 10,
        WindDirection = 11,
    }

    /// <summary>
    /// Reading one of these properties is not passive: it can add a scene object when the light is
    /// missing.
    /// </summary>
    public DirectionalLightController EnvironmentDirectionalLight_Diffuse => GetLightFromType(LightTypes.EnvironmentLightDiffuse);
    public DirectionalLightController EnvironmentDirectionalLight_DiffuseFill => GetLightFromType(LightTypes.EnvironmentLightFillDiffuse);
    public DirectionalLightController EnvironmentDirectionalLight_Specular => GetLightFromType(LightTypes.EnvironmentLightSpecular);
    public DirectionalLightController CharacterDirectionalLight1_Diffuse => GetLightFromType(LightTypes.CharacterLight1Diffuse);
    public DirectionalLightController CharacterDirectionalLight1_Specular => GetLightFromType(LightTypes.CharacterLight1Specular);
    public DirectionalLightController CharacterDirectionalLight2_Diffuse => GetLightFromType(LightTypes.CharacterLight2Diffuse);
    public DirectionalLightController ParticleDirectionalLight_Diffuse => GetLightFromType(LightTypes.ParticleLightDiffuse);
    public DirectionalLightController UIDirectionalLight_Diffuse => GetLightFromType(LightTypes.UILightDiffuse);
    public DirectionalLightController UIDirectionalLight_Specular => GetLightFromType(LightTypes.UILightSpecular);
    public DirectionalLightController ShadowDirectionalLight => GetLightFromType(LightTypes.ShadowLightDefault);
    public DirectionalLightController WindDirectionlLight => GetLightFromType(LightTypes.WindDirection);

    /// <summary>An unknown type gives the wind. A light that the scene lacks is created.</summary>
    public DirectionalLightController GetLightFromType(LightTypes type)
    {
        // CharacterLight1Diffuse is 4 and gives index 3. A value outside the enum, such as 0 or
        // 99, becomes WindDirection, 11, and gives index 10, so the index stays within the array.
        int index = (int)(type is >= LightTypes.EnvironmentLightDiffuse and < LightTypes.WindDirection ? type : LightTypes.WindDirection) - 1;
        // A light that is no longer live is looked up or created again, and the result replaces
        // the old entry in the cache.
        return lights[index] = lights[index].Live() ?? FindOrCreateLight(lightNames[index].ObjectName);
    }

    /// <summary>
    /// Looks for a child with this name first, so a light placed in the scene keeps its object and
    /// settings. The controller is added only if the object has none.
    /// </summary>
    private DirectionalLightController FindOrCreateLight(string name)
    {
        var light = (Object.Child(name) ?? new SceneObject(name, Object)).GetOrAdd<DirectionalLightController>();
        light.label = name;
        return light;
    }

    private void SetUpLights()
    {
        foreach (string name in obsoleteChildren)
            Object.Child(name)?.DestroyNow();
        // Asking for each type from 1 to 11 also fills each slot of the cache, so the lights exist
        // before the first frame is written.
        for (int i = 0; i < lightNames.Length; i++)
            GetLightFromType((LightTypes)(i + 1)).SetShaderPropertyNames(lightNames[i].Direction, lightNames[i].Color);
        // Only the wind asks for its intensity to be applied to its direction.
        WindDirectionlLight.applyIntensityToDirection = true;
        UpdateDynamicShadows();
    }

    private void UpdateDirectionalLights()
    {
        // Slots that nobody has asked for are null and are skipped; this loop creates no lights.
        foreach (var light in lights)
            light?.UpdateDirectionalLight();
    }

    /// <summary>Runs every frame, so that shadows follow the camera and the player's graphics level.</summary>
    private void UpdateDynamicShadows()
    {
        // A shadow light that is turned off spares views without a ground the cost of the shadow map.
        if (RenderProfileManager.GetActiveProfile() is not { postfx_shadows_dynamic: true } || ShadowDirectionalLight.isTurnedOff)
        {
            // Covers a missing profile as well as one without dynamic shadows. A map that exists
            // is only deactivated, and none is created just to be turned off.
            shadowCaster?.Object.Active = false;
            return;
        }
        shadowCaster ??= new SceneObject(ShadowCasterName, ShadowDirectionalLight.Object).Add<ShadowMap>();
        shadowCaster.Object.Active = true;
        (shadowCaster.LayerMask, shadowCaster.Size) = (1 << GameLayers.Character, _DyanmicShadowDistance);
        // Size and resolution must be set before CenterShadows runs, since it derives the width of
        // a texel from them.
        shadowCaster.Resolution = QualityLevel.Current.ShadowResolution;
        // Without a main camera the map stays where it last was.
        if (mainCamera is { } camera)
            CenterShadows(shadowCaster, CameraFocus.FindPoint(camera.Transform));
    }

    /// <summary>Moves the map by whole texels, so that the edges of shadows don't crawl.</summary>
    private static void CenterShadows(ShadowMap map, Vector3 center)
    {
        // With a size of 23 and a resolution of 1024 a texel is about 0.0225 wide. A local
        // coordinate of 1 is 44.5 texels, which rounds to 45 and becomes about 1.011.
        float texel = map.Size / map.Resolution;
        // The rounding happens in the space of the parent, which is the shadow light, so the steps
        // line up with the map's own axes even when the light is tilted. The map must therefore
        // have a parent.
        map.Transform.LocalPosition = Vector3.Round(map.Transform.Parent!.PointToLocal(center) / texel) * texel;
    }
}
