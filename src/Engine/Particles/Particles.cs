using System.Numerics;

namespace Engine;

/// <summary>Plays what an effect file has for one place: where its object stands, in its space.</summary>
public sealed partial class Particles : Renderer
{
    private bool? loops;
    private float? duration;

    public Particles() => SharedMaterials = [Material.Effect];

    public EffectFile? Source
    {
        get;
        set
        {
            field = value;
            Forget();
        }
    }

    /// <summary>Picks the tracks of that place; null, of the one that the file names first.</summary>
    public string? On
    {
        get;
        set
        {
            field = value;
            Forget();
        }
    }

    /// <summary>
    /// The tones of whoever acts, for effects that serve all: by default the affinity of the figure that the effect
    /// belongs to. Where the file names tones, those count.
    /// </summary>
    public string? Tones
    {
        get;
        set
        {
            field = value;
            Forget();
        }
    }

    /// <summary>Plays whenever it is switched on.</summary>
    public bool AutoPlay { get; set; }

    /// <summary>The figure that it tints, and whose size it takes: by default the nearest above.</summary>
    public Model? Body
    {
        get => field.Live();
        set;
    }

    /// <summary>Where in the world sparks end that fly home, such as coins to their counter. Without one they just fall.</summary>
    [NotStored]
    public Vector3? Home { get; set; }

    /// <summary>Begins anew when it is over. Switched off, the running pass is the last one.</summary>
    public bool Loops
    {
        get => loops ?? Source?.Loops ?? false;
        set => loops = value;
    }

    /// <summary>Seconds until all of it has begun and ended, or until it begins anew. What flies takes the time of its flight.</summary>
    public float Duration
    {
        get => duration ?? Source?.Length ?? 0;
        set => duration = value;
    }

    /// <summary>Off, nothing new appears; what is there goes on.</summary>
    public bool Emits { get; set; } = true;

    /// <summary>At most so many sparks live at once.</summary>
    public int MaxSparks { get; set; } = 200;

    /// <summary>How fast it plays: 1 as written, 0 stands still.</summary>
    public float PlaybackSpeed { get; set; } = 1;

    // What follows multiplies the written values, for sparks born from then on.
    public float Lifetime { get; set; } = 1;
    public float Speed { get; set; } = 1;

    /// <summary>Multiplies the size of shapes and sparks, not where they are.</summary>
    public float Size { get; set; } = 1;

    /// <summary>Stretches what points along its way: sparks, and shapes that look ahead.</summary>
    public float LengthScale { get; set; } = 1;

    /// <summary>Multiplies all colours.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Raised when it shakes the camera.</summary>
    public readonly Signal<Shake> Shaken = new();

    /// <summary>Raised with the name of each sound when its time comes.</summary>
    public readonly Signal<string> Sounded = new();

    /// <summary>The same of every effect, for whoever plays all sounds.</summary>
    public static Signal<(Particles Effect, string Sound)> AnySounded { get; private set; } = new();

    internal static void Reset() => AnySounded = new();

    protected override void OnEnable()
    {
        base.OnEnable();
        Effects.Add(this);
        if (AutoPlay)
            Play(children: false);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Effects.Remove(this);
        Clear(children: false);
        isRunning = false;
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var other = (Particles)copy;
        (other.Source, other.On, other.Tones, other.AutoPlay, other.Emits) = (Source, On, Tones, AutoPlay, Emits);
        (other.loops, other.duration, other.MaxSparks, other.PlaybackSpeed) = (loops, duration, MaxSparks, PlaybackSpeed);
        (other.Lifetime, other.Speed, other.Size, other.LengthScale, other.Color) = (Lifetime, Speed, Size, LengthScale, Color);
        other.Body = copier.Find(Body!);
    }
}
