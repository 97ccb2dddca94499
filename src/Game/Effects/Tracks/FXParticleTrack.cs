using Engine;

/// <summary>Shows particles: those of a template, or for short those of an <see cref="Effect"/> file.</summary>
public sealed partial class FXParticleTrack : FXTrack
{
    /// <summary>When off, the particles of a move or projectile keep running after its end.</summary>
    public bool stopOnExit = true;

    /// <summary>The trail of a weapon. Common foes strike without one, so that the party's can be seen.</summary>
    public bool isTrail;

    /// <summary>Stopping also removes the live particles.</summary>
    public bool clear;

    /// <summary>Looks for the attachment bone in the models of the effect's animation tracks.</summary>
    public bool attachToAnimationRig;

    public FXTransform.TransformTarget targetEnum;

    /// <summary>Stretches the particles to the move's target.</summary>
    public bool autoScale;

    public float scaleOffset;
    public float scaleMultiplier = 1;

    // All particle systems of the instance.
    private readonly List<Particles> systems = [];

    /// <summary>The instance's root particle system.</summary>
    public Particles? Particles => PrefabInstance?.Get<Particles>();

    protected override Type UsualEvent => typeof(FXSpawnParticleEvent);

    public override void Initialize()
    {
        base.Initialize();
        PrefabInstance?.GetAllInChildren(systems, inactive: true);
    }

    public override void ClearPrefab()
    {
        systems.Clear();
        base.ClearPrefab();
    }

    public override void Reset()
    {
        Particles?.Stop();
        Particles?.Clear();
    }

    public override void Stop()
    {
        if (Particles is not { } root || !(stopOnExit || parentContainer is FX))
            return;
        foreach (var system in systems)
            system.Loops = system.Emits = false;
        root.Stop();
        if (clear)
            root.Clear();
    }

    public override FXTransformInfo FinalizeTransformInfo(FXTransformInfo info)
    {
        info.targetEnum = targetEnum;
        if (parentContainer is Move move && move.GetTargetSingle(move.ProjectileIndex) is { } target)
            AimAt(info, target.FindDescendant("target")?.Transform ?? info.targetTransform);
        if (attachToAnimationRig)
            AttachToRig(info);
        PrepareSystems();
        return info;
    }

    public void SetTargetTransform(Transform target)
    {
        if (targetEnum == FXTransform.TransformTarget.TARGET && PrefabInstance?.Get<FXTransform>() is { } placement)
            AimAt(placement.transformInfo, target);
    }

    internal void StopEmitting() => systems.ForEach(static system => system.Emits = false);

    private void AimAt(FXTransformInfo info, Transform? target) =>
        (info.targetTransform, info.autoScale, info.scaleOffset, info.scaleMultiplier) = (target, autoScale, scaleOffset, scaleMultiplier);

    private void AttachToRig(FXTransformInfo info)
    {
        foreach (var track in parentContainer?.GetTracksOfType<FXAnimationTrack>() ?? [])
            if (track.PrefabInstance?.FindDescendant(info.attachmentBone, inactive: true) is { } bone)
                (info.targetTransform, info.parentObject) = (bone.Transform, bone);
    }

    /// <summary>Undoes what <see cref="Stop"/> did to a pooled instance.</summary>
    private void RestoreFromTemplate(SceneObject template)
    {
        var originals = GetTemplateSystems(template);
        for (int i = 0; i < Math.Min(originals.Count, systems.Count); i++)
            (systems[i].Emits, systems[i].Loops) = (originals[i].Emits, originals[i].Loops);
    }

    private List<Particles> GetTemplateSystems(SceneObject template)
    {
        var cache = FXManager.Instance.GetOrAdd<FXPoolManager>().m_SrcComponents;
        if (!cache.TryGetValue(PrefabName, out var originals))
            template.GetAllInChildren(cache[PrefabName] = originals = [], inactive: true);
        return originals;
    }

    /// <summary>Fits the particles to the character that they play on.</summary>
    private void PrepareSystems()
    {
        var body = parentContainer?.Body?.GetInChildren<Model>();
        string? actingTones = parentContainer?.FindTones();
        var originals = srcPrefab == null ? null : GetTemplateSystems(srcPrefab);
        for (int i = 0; i < systems.Count; i++)
        {
            var system = systems[i];
            system.Body = body;
            // Setting the tones rebuilds the system, so only when they differ.
            string? tones = originals?.ElementAtOrDefault(i)?.Tones ?? actingTones;
            if (system.Tones != tones)
                system.Tones = tones;
            system.Shaken.Remove(FXShakeCameraEvent.Apply);
            system.Shaken.Add(FXShakeCameraEvent.Apply);
        }
        if (srcPrefab != null)
            RestoreFromTemplate(srcPrefab);
        else if (Particles is { } particles)
            PrepareEffectFile(particles, body);
    }
}
