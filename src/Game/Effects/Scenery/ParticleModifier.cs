/*
 * Compares the current particle detail with the matching flag on creation and whenever Refresh is
 * called. While HasAppLaunched is false, it only switches the system on or off, which a later
 * Refresh can reverse. Afterwards a system that isn't allowed is stripped of its materials and
 * emission, and its components are disabled or destroyed.
 */
using Brask;
using Brask.Sarvik;
using Engine;

/// <summary>Removes a particle system that the graphics quality does not allow.</summary>
public sealed class ParticleModifier : Component
{
    public bool high = true;
    public bool medium = true;
    public bool low = true;
    public bool pvp = true;

    /// <summary>
    /// A detail level without a flag of its own counts as allowed.
    /// </summary>
    private bool IsAllowed => RenderProfileManager.particleDetail switch
    {
        RenderProfileManager.ParticleDetail.PARTICLEDETAIL_HIGH => high,
        RenderProfileManager.ParticleDetail.PARTICLEDETAIL_MEDIUM => medium,
        RenderProfileManager.ParticleDetail.PARTICLEDETAIL_LOW => low,
        _ => true,
    };

    public void Refresh()
    {
        if (Get<Particles>() is not { } particles || RenderProfileManager.particleDetail == RenderProfileManager.ParticleDetail.PARTICLEDETAIL_IGNORE)
            return;
        // Only this branch can switch a system back on; after Strip, a Refresh at a higher detail
        // restores nothing.
        if (!BraskBootParams.HasAppLaunched)
            particles.Enabled = IsAllowed;
        else if (!IsAllowed)
            Strip(particles);
    }

    protected override void OnCreate() => Refresh();

    private void Strip(Particles particles)
    {
        (particles.SharedMaterials, particles.Emits) = ([], false);
        // The array may hold nulls, since the object need not have the two helper components.
        foreach (var component in (Component?[])[particles, Get<HueShiftProcessor>(), Get<MaterialOverrideMixer>()])
        {
            component?.Enabled = false;
            // Systems below are played through this one.
            if (Object.Children.Count == 0)
                component?.Destroy();
        }
    }
}
