using System.Numerics;

namespace Engine;

/// <summary>Plays the tracks of an effect file for one attachment point, in its object's space.</summary>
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

    /// <summary>The attachment point whose tracks it plays; null means the file's default.</summary>
    public string? On
    {
        get;
        set
        {
            field = value;
            Forget();
        }
    }

    /// <summary>The caster's palette, for effects without their own. Defaults to the affinity of the effect's figure.</summary>
    public string? Tones
    {
        get;
        set
        {
            field = value;
            Forget();
        }
    }

    /// <summary>Plays whenever the component is enabled.</summary>
    public bool AutoPlay { get; set; }

    /// <summary>The model that it tints and scales to. Defaults to the nearest one among its ancestors.</summary>
    public Model? Body
    {
        get => field.Live();
        set;
    }

    /// <summary>Whether it loops. Clearing it lets the current pass finish.</summary>
    public bool Loops
    {
        get => loops ?? Source?.Loops ?? false;
        set => loops = value;
    }

    /// <summary>The length of one pass in seconds. For a projectile, set it to the flight time.</summary>
    public float Duration
    {
        get => duration ?? Source?.Length ?? 0;
        set => duration = value;
    }

    /// <summary>If false, nothing new is emitted, but running tracks and sparks continue.</summary>
    public bool Emits { get; set; } = true;

    /// <summary>The max number of live sparks.</summary>
    public int MaxSparks { get; set; } = 200;

    /// <summary>1 is the authored speed, 0 pauses.</summary>
    public float PlaybackSpeed { get; set; } = 1;

    // These multiply the authored values of newly emitted sparks.
    public float Lifetime { get; set; } = 1;
    public float Speed { get; set; } = 1;

    /// <summary>Scales shapes and sparks, but not their positions.</summary>
    public float Size { get; set; } = 1;

    /// <summary>Scales the length of direction-aligned sparks and shapes.</summary>
    public float LengthScale { get; set; } = 1;

    /// <summary>Multiplies all colours.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Raised when a shake track fires.</summary>
    public readonly Signal<Shake> Shaken = new();

    /// <summary>Raised with the sound's name when a sound track fires.</summary>
    public readonly Signal<string> Sounded = new();

    /// <summary>Raised for the sounds of all effects, for a central audio player.</summary>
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
        other.Source = Source;
        other.On = On;
        other.Tones = Tones;
        other.AutoPlay = AutoPlay;
        other.Emits = Emits;
        other.loops = loops;
        other.duration = duration;
        other.MaxSparks = MaxSparks;
        other.PlaybackSpeed = PlaybackSpeed;
        other.Lifetime = Lifetime;
        other.Speed = Speed;
        other.Size = Size;
        other.LengthScale = LengthScale;
        other.Color = Color;
        other.Body = copier.Find(Body!);
    }
}
