using Brask.Pellam;
using Engine;

/// <summary>
/// Blends the look of the renderer on its object towards the newest override of an effect. It writes per-renderer
/// values only, so shared materials stay untouched.
/// </summary>
public sealed partial class MaterialOverrideMixer : Component
{
    public const float kFadeInSeconds = 1;

    // A stack: only the last one shows.
    private readonly List<(FXMaterialTrack Track, MaterialProperties Properties)> OverridePropertyRegistry = [];
    private float fadeInSecondsElapsed = kFadeInSeconds;

    // Real seconds of the fade that removes the only override; both 0 while there is none.
    private float fadeOutLeft;
    private float fadeOutLength;

    /// <summary>How strongly the newest override shows.</summary>
    public float OverrideMix { get; private set; }

    /// <summary>From 0 to 1 over the length of the newest override's effect.</summary>
    public float NormalizedTime { get; private set; }

    public static void SetTeam(Renderer? renderer, int team)
    {
        if (renderer == null)
            LogManager.LogError("renderer == null");
        else
            SetTeam(renderer.Object, team);
    }

    public static void SetTeam(SceneObject? target, int team)
    {
        if (target == null)
            LogManager.LogError("target == null");
        else
            target.GetOrAdd<MaterialOverrideMixer>().TeamIndex = team;
    }

    public static string GetHierarchy(Transform transform) => transform.Object.Path + "/";

    public void RegisterNewOverride(FXMaterialTrack track, MaterialProperties props)
    {
        EndFadeOut();
        OverridePropertyRegistry.Add((track, props));
    }

    /// <param name="seconds">The only override of an active object fades out over this time; any other goes at once.</param>
    public void UnregisterOverride(FXMaterialTrack track, MaterialProperties props, float seconds)
    {
        if (!OverridePropertyRegistry.Contains((track, props)) || fadeOutLength > 0)
            return;
        if (seconds > 0 && OverridePropertyRegistry.Count == 1 && IsActive)
            fadeOutLeft = fadeOutLength = seconds;
        else
            OverridePropertyRegistry.Remove((track, props));
    }

    public void SetOverrideMix(FXMaterialTrack track, float mix) => SetOverrideMixAndNormalizedTime(track, mix, NormalizedTime);

    public void SetNormalizedTime(FXMaterialTrack track, float time) => SetOverrideMixAndNormalizedTime(track, OverrideMix, time);

    /// <summary>Only the track of the newest override is heard.</summary>
    public void SetOverrideMixAndNormalizedTime(FXMaterialTrack track, float mix, float time)
    {
        if (OverridePropertyRegistry is [.., var top] && top.Track == track)
            (OverrideMix, NormalizedTime) = (mix, time);
    }

    public void SetupFadeIn() => fadeInSecondsElapsed = 0;

    protected override void OnLateFrame()
    {
        if (fadeOutLength > 0)
            FadeOut();
        RemoveOverrideValues();
        if (OverridePropertyRegistry is not [.., var top])
            return;
        fadeInSecondsElapsed = Math.Min(kFadeInSeconds, fadeInSecondsElapsed + Clock.RealDelta);
        WriteOverrideValues(top.Properties, OverrideMix * fadeInSecondsElapsed * fadeInSecondsElapsed);
    }

    protected override void OnDisable()
    {
        EndFadeOut();
        RemoveOverrideValues();
    }

    private void FadeOut()
    {
        fadeOutLeft -= Clock.RealDelta;
        OverrideMix = Math.Min(OverrideMix, fadeOutLeft / fadeOutLength);
        if (fadeOutLeft <= 0)
            EndFadeOut();
    }

    private void EndFadeOut()
    {
        if (fadeOutLength > 0)
            OverridePropertyRegistry.Clear();
        fadeOutLeft = fadeOutLength = 0;
    }
}
