using Engine;

// The short form: the track names an effect file and needs neither a template nor event JSON.
public sealed partial class FXParticleTrack
{
    private const string FLIGHT = "flight";

    /// <summary>Starts at 0 unless <see cref="FXTrack.At"/> is set; at an animation event, so that the file's hit meets it.</summary>
    public EffectFile? Effect;

    /// <summary>Which place of the file to play, such as "impact"; by default its main one.</summary>
    public string? On;

    /// <summary>Scales the whole effect.</summary>
    public float Size = 1;

    /// <summary>Plays a file of one pass again and again, until the track is stopped.</summary>
    public bool Loops;

    public override string PrefabName => field ??= srcPrefab?.Name ?? $"{Effect?.Id}:{Place}";

    /// <summary>The second at which the effect file has played to its end; -1 without one.</summary>
    internal float EffectEnd => Effect == null ? -1 : Effect.Length + (At.Length == 0 ? 0 : GetShortFormTimes().Max());

    internal override bool HasInstanceSource => srcPrefab != null || Effect != null;

    protected override float LeadTime => Effect?.Hit ?? 0;

    private string Place => On ?? Effect?.On ?? "";

    protected override IEnumerable<float> GetShortFormTimes() => At.Length == 0 && Effect != null ? [0] : base.GetShortFormTimes();

    protected override SceneObject Borrow(FXPoolManager pool)
    {
        if (srcPrefab != null)
            return base.Borrow(pool);
        var particles = pool.Get<Particles>(PrefabName);
        if (particles.Source != Effect)
            (particles.Source, particles.On) = (Effect, Place);
        return particles.Object;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        transformInfo.scale *= Size;
        // A place such as "target/head" names its joint.
        if (transformInfo.attachmentBone.Length == 0 && Place.IndexOf('/') is >= 0 and int slash)
            transformInfo.attachmentBone = Place[(slash + 1)..];
    }

    private void PrepareEffectFile(Particles particles, Model? body)
    {
        particles.Emits = true;
        particles.Loops = Loops || Effect!.Loops;
        particles.LengthScale = 1;
        // A flight ends on the first tick after its time.
        particles.Duration = Place == FLIGHT && parentContainer is FXProjectile { fxLength: >= 0 } flight
            ? flight.fxLength + 1 / FXEvent.FRAME_RATE
            : Effect!.Length;
        particles.Object.Layer = body?.Object.Layer ?? 0;
    }
}
