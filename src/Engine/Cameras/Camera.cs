using System.Numerics;

namespace Engine;

/// <summary>Shows the world from where it stands, in the whole window or a part of it.</summary>
public sealed partial class Camera : Component
{
    /// <summary>Cameras with a higher one draw later, over the others.</summary>
    public int Depth
    {
        get;
        set
        {
            field = value;
            Cameras.OrderChanged();
        }
    }

    /// <summary>From the lower to the upper edge of the picture, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>Nothing nearer is shown.</summary>
    public float Near { get; set; } = 0.3f;

    /// <summary>Nothing farther is shown.</summary>
    public float Far { get; set; } = 1000;

    /// <summary>Its part of the window, from 0 to 1.</summary>
    public Area Viewport { get; set; } = new(Vector2.Zero, Vector2.One);

    /// <summary>The layers that it shows, one bit each.</summary>
    public int LayerMask { get; set; } = -1;

    public ClearMode Clear { get; set; } = ClearMode.Color;
    public Color Background { get; set; } = Color.Black;

    /// <summary>Where its picture goes in place of the window.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>Draws everything in the world in place of the materials' own shaders; their values stay.</summary>
    public Shader? ReplacementShader { get; set; }

    /// <summary>Takes the place of the projection that field of view and clip planes give; depth runs from −1 to 1.</summary>
    [NotStored]
    public Matrix4x4? ProjectionOverride { get; set; }

    /// <summary>Raised before it is decided what the camera sees.</summary>
    public readonly Signal<Camera> BeforeCull = new();

    /// <summary>Raised when its part of the window is ready and empty.</summary>
    public readonly Signal<Camera> BeforeDraw = new();

    /// <summary>Raised when its picture is finished.</summary>
    public readonly Signal<Camera> AfterDraw = new();

    /// <summary>Draws its picture at once, also while it is switched off.</summary>
    public void DrawNow()
    {
        if (!Destroyed)
            Cameras.DrawNow(this);
    }

    /// <summary>Takes over everything that says how another camera looks, but neither its place nor its listeners.</summary>
    public void CopySettings(Camera from)
    {
        (Depth, FieldOfView, Near, Far) = (from.Depth, from.FieldOfView, from.Near, from.Far);
        (Viewport, LayerMask, Clear, Background) = (from.Viewport, from.LayerMask, from.Clear, from.Background);
        (Target, ReplacementShader, ProjectionOverride) = (from.Target, from.ReplacementShader, from.ProjectionOverride);
    }

    protected override void OnEnable() => Cameras.Add(this);

    protected override void OnDisable() => Cameras.Remove(this);

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        ((Camera)copy).CopySettings(this);
    }
}
