/*
 * Keeps one persistent mixer object, created on demand, that AudioMix components reach by
 * broadcast. Activating a mix registers it and lets it take over those of its categories that have
 * no mix or a less important one. When its last activation ends, each category it still holds
 * passes to the best remaining mix or back to its own level. OnFrame advances the volume fades
 * that Carry starts.
 */
using Brask.Pellam;
using Engine;

namespace Brask;

/// <summary>Gives each category the level of the most important active mix that names it.</summary>
public sealed class AudioMixer : Component
{
    private static SceneObject? s_AudioMixerObject;

    // In the order of their registration: among equals the earlier counts.
    private readonly List<AudioMix> m_AudioMixes = [];

    // The mix whose level a category has, if any.
    private readonly Dictionary<AudioCategory, AudioMix?> m_AudioCategoryTrackers = [];

    public static void SetUpAudioMixerObject()
    {
        if (Exists())
            return;
        s_AudioMixerObject = new SceneObject("AudioMixer");
        s_AudioMixerObject.Persist();
        s_AudioMixerObject.Add<AudioMixer>();
    }

    public static SceneObject GetAudioMixerObject()
    {
        SetUpAudioMixerObject();
        return s_AudioMixerObject!;
    }

    /// <summary>
    /// Checks without creating the object, unlike GetAudioMixerObject. AudioMix asks this first
    /// when it is destroyed, so that its farewell doesn't bring up a new mixer.
    /// </summary>
    public static bool Exists() => s_AudioMixerObject.Live() != null;

    /// <summary>A mix may be activated more than once; the first activation counts.</summary>
    public void ActivateAudioMix(AudioMix mix, bool useTransitionTime)
    {
        // Comes first because it gives each category an entry in m_AudioCategoryTrackers, which
        // the loop below reads by index.
        RegisterAudioMix(mix);
        bool wasActive = mix.GetIsActive();
        mix.Activate();
        if (wasActive)
            return;
        // A lower number is more important: a mix of priority 64 takes a category from one of 128,
        // but a second mix of 128 leaves it where it is.
        foreach (var category in mix.AudioCategories)
            if (m_AudioCategoryTrackers[category] is not { } carried || carried.Priority > mix.Priority)
                Carry(category, mix, useTransitionTime ? mix.FadeInTime : 0);
    }

    /// <summary>The deactivation that matches the first activation counts, or one by force.</summary>
    public void DeactivateAudioMix(AudioMix mix, bool force, bool useTransitionTime)
    {
        bool wasActive = mix.GetIsActive();
        mix.Deactivate(force);
        if (!wasActive || mix.GetIsActive())
            return;
        // The mix is inactive by now, so the search for a successor passes over it. Categories
        // held by another mix stay untouched.
        foreach (var category in mix.AudioCategories)
            if (m_AudioCategoryTrackers.GetValueOrDefault(category) == mix)
                Carry(category, GetHighestPriorityActiveAudioMixForAudioCategory(category), useTransitionTime ? mix.FadeOutTime : 0);
        UnregisterAudioMix(mix);
    }

    /// <summary>
    /// The forced end drops all activations, so a mix that was activated three times counts one
    /// afterwards. It also registers anew, behind its equals.
    /// </summary>
    public void ReapplyAudioMix(AudioMix mix)
    {
        DeactivateAudioMix(mix, force: true, useTransitionTime: false);
        ActivateAudioMix(mix, useTransitionTime: false);
    }

    public void RegisterAudioMix(AudioMix mix)
    {
        if (m_AudioMixes.Contains(mix))
            return;
        m_AudioMixes.Add(mix);
        foreach (var category in mix.AudioCategories)
            RegisterAudioCategory(category);
    }

    public void UnregisterAudioMix(AudioMix mix) => m_AudioMixes.Remove(mix);

    public void RegisterAudioCategory(AudioCategory category) => m_AudioCategoryTrackers.TryAdd(category, null);

    /// <summary>
    /// MinBy returns the first of equal priorities, which keeps the order of registration decisive;
    /// null if no active mix names the category.
    /// </summary>
    public AudioMix? GetHighestPriorityActiveAudioMixForAudioCategory(AudioCategory category) =>
        m_AudioMixes.Where(mix => mix.GetIsActive() && mix.AudioCategories.Contains(category)).MinBy(mix => mix.Priority);

    protected override void OnCreate()
    {
        // These names must match the ones that AudioMix broadcasts.
        Messenger.AddListener<AudioMix>(Object, "ActivateAudioMix", OnActivate);
        Messenger.AddListener<AudioMix, bool>(Object, "DeactivateAudioMix", OnDeactivate);
    }

    protected override void OnFrame()
    {
        foreach (var category in m_AudioCategoryTrackers.Keys)
            category.UpdateLerpers(Clock.RealDelta);
    }

    protected override void OnDestroy()
    {
        // Loops over a copy because each deactivation removes its mix from the list.
        foreach (var mix in m_AudioMixes.ToArray())
            DeactivateAudioMix(mix, force: true, useTransitionTime: false);
        Messenger.RemoveListener<AudioMix>(Object, "ActivateAudioMix", OnActivate);
        Messenger.RemoveListener<AudioMix, bool>(Object, "DeactivateAudioMix", OnDeactivate);
    }

    /// <param name="mix">Without one the category has its own level.</param>
    private void Carry(AudioCategory category, AudioMix? mix, float seconds)
    {
        // A scalar of 1 leaves the category's own level unchanged.
        category.SetVolumeScalar(mix == null ? 1 : Utilities.VolumeDecibelsToScalar(mix.VolumeDB), seconds);
        m_AudioCategoryTrackers[category] = mix;
    }

    private void OnActivate(ref AudioMix mix) => ActivateAudioMix(mix, useTransitionTime: true);

    private void OnDeactivate(ref AudioMix mix, ref bool force) => DeactivateAudioMix(mix, force, useTransitionTime: true);
}
