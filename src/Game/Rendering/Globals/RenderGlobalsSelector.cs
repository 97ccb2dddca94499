/*
 * Switches between the render globals of the loaded scenes and routes point lights to the set in
 * force. Each set registers itself from its own OnCreate, and ApplySettings makes one active: it
 * stores the set, enables its object and runs InitialSetup, which uploads the set's values and
 * takes in the lights listed here. Lights arrive through PointLightController.Setup and stay
 * listed until they are destroyed, so one that comes before any set is active waits for the next
 * activation. RenderGlobals.Instance asks this component first, so a change of ActiveSettings
 * changes what the whole renderer sees.
 */
using Brask.Pellam;
using Engine;

namespace Brask;

/// <summary>
/// Knows the render globals of all loaded scenes by id and keeps one of them active. It also knows every point light,
/// so that a set finds its lights when it is activated.
/// </summary>
public sealed class RenderGlobalsSelector : Component
{
    private const string UnknownLightError = "Unknown point light controller type!";

    /// <summary>
    /// The component created last wins; readers go through Instance and must expect null.
    /// </summary>
    private static RenderGlobalsSelector? instance;

    /// <summary>
    /// Kept in order of registration, which is what the index of SetActiveGlobals(int) counts.
    /// </summary>
    private readonly List<RenderGlobalsContainer> globals = [];

    public static RenderGlobalsSelector? Instance => instance.Live();

    public static bool Exists => Instance != null;

    /// <summary>
    /// Assigned in ApplySettings alone. Disabling a set's object doesn't clear it.
    /// </summary>
    public RenderGlobals? ActiveSettings { get => field.Live(); private set; }

    public List<EnvironmentPointLightController> EnvironmentPointLights { get; } = [];

    public List<CharacterPointLightController> CharacterPointLights { get; } = [];

    /// <summary>The first set becomes active; later ones start inactive.</summary>
    public void RegisterRenderGlobals(RenderGlobals? rg)
    {
        if (rg.Live() is not { } settings)
            return;
        // The id is fixed here: the set's own SelectorId, else the name of its scene, else empty.
        // A later change of SelectorId has no effect on lookups.
        globals.Add(new(settings.SelectorId != "" ? settings.SelectorId : settings.Object.Scene?.Name ?? "", settings));
        // The count is 1 again if all earlier sets have unregistered, so the next set to arrive
        // then becomes active too. A set that starts inactive gets its InitialSetup when it is
        // chosen.
        if (globals.Count == 1)
            ApplySettings(settings);
        else
            settings.Object.Active = false;
    }

    public void UnregisterRenderGlobals(RenderGlobals rg)
    {
        if (FindEntry(rg) is { } entry)
            globals.Remove(entry);
        else
            LogManager.LogError("Unable to find render globals to unregister.");
    }

    public bool IsRegistered(RenderGlobals rg) => FindEntry(rg) != null;

    /// <summary>
    /// With duplicate ids the set registered first is found.
    /// </summary>
    public RenderGlobals? GetById(string desiredId) => globals.Find(entry => entry.Id == desiredId)?.Settings;

    /// <returns>Empty for a set that isn't registered.</returns>
    public string GetId(RenderGlobals rg) => FindEntry(rg)?.Id ?? "";

    /// <summary>An unknown id is an error and leaves the active set as it is.</summary>
    /// <param name="setActiveScene">Also makes the loaded scene of that name the active one.</param>
    public void SetActiveGlobals(string desiredId, bool setActiveScene)
    {
        if (GetById(desiredId) is not { } settings)
        {
            LogManager.LogError("Unable to set active render globals with id: " + desiredId);
            return;
        }
        // The lookup comes before this, so a failed one changes nothing. Disabling comes before
        // ApplySettings, which enables the chosen set again even if it was already active.
        DisableAllSettings();
        ApplySettings(settings);
        // The id doubles as a scene name here, so a set with a SelectorId of its own switches the
        // scene only if a loaded scene has that same name.
        if (setActiveScene && Scenes.FindScene(desiredId) is { } scene)
            Scenes.Active = scene;
    }

    public void SetActiveGlobals(int index)
    {
        DisableAllSettings();
        ApplySettings(globals.ElementAtOrDefault(index)?.Settings);
    }

    public bool ApplySettings(RenderGlobals? settings)
    {
        if (settings == null)
            return false;
        // This has to precede InitialSetup, which compares RenderGlobals.Instance with itself and
        // returns early when it isn't in force, without uploading its values or admitting lights.
        ActiveSettings = settings;
        settings.Object.Active = true;
        settings.InitialSetup();
        return true;
    }

    public void DisableAllSettings() => globals.ForEach(static entry => entry.Settings.Object.Active = false);

    public void RegisterPointLight(PointLightController? light)
    {
        // A null light, or one that is neither of the two derived types, ends in the default case
        // and is only logged.
        switch (light)
        {
            case CharacterPointLightController character:
                Register(character, CharacterPointLights)?.SetupPointLight(character);
                break;
            case EnvironmentPointLightController environment:
                Register(environment, EnvironmentPointLights)?.SetupPointLight(environment);
                break;
            default:
                LogManager.LogError(UnknownLightError);
                break;
        }
    }

    public void UnregisterPointLight(PointLightController light)
    {
        // All sets let go of the light before it leaves the list here, so none of them keeps a
        // destroyed light.
        RemovePointLightFromGlobals(light);
        if (light is CharacterPointLightController character)
            CharacterPointLights.Remove(character);
        else if (light is EnvironmentPointLightController environment)
            EnvironmentPointLights.Remove(environment);
        else
            LogManager.LogError(UnknownLightError);
    }

    public void RemovePointLightFromGlobals(PointLightController light)
    {
        // Goes through inactive sets as well, since a light may have been admitted by a set that
        // was active earlier.
        foreach (var (_, settings) in globals)
            if (light is CharacterPointLightController character)
                settings.RemovePointLight(character);
            else if (light is EnvironmentPointLightController environment)
                settings.RemovePointLight(environment);
            else
                LogManager.LogError(UnknownLightError);
    }

    protected override void OnCreate() => instance = this;

    private RenderGlobalsContainer? FindEntry(RenderGlobals rg) => globals.Find(entry => entry.Settings == rg);

    /// <returns>The set that has yet to admit the light, if any.</returns>
    private RenderGlobals? Register<T>(T light, List<T> registered) where T : PointLightController
    {
        if (!registered.Contains(light))
            registered.Add(light);
        // Null makes the caller skip SetupPointLight. Without an active set the flag stays false,
        // so the light can still be admitted later.
        if (light.hasBeenSetup || ActiveSettings is not { } active)
            return null;
        light.hasBeenSetup = true;
        return active;
    }

    private sealed record RenderGlobalsContainer(string Id, RenderGlobals Settings);
}
