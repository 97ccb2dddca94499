using System.Numerics;

namespace Engine;

/// <summary>Renders the world into the window, a part of it, or a texture.</summary>
public sealed partial class Camera : Component
{
    /// <summary>Cameras with a higher depth draw later, on top.</summary>
    public int Depth
    {
        get;
        set
        {
            field = value;
            Cameras.OrderChanged();
        }
    }

    /// <summary>The vertical field of view in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>The distance of the near clip plane.</summary>
    public float Near { get; set; } = 0.3f;

    /// <summary>The distance of the far clip plane.</summary>
    public float Far { get; set; } = 1000;

    /// <summary>Its part of the window, from 0 to 1.</summary>
    public Area Viewport { get; set; } = new(Vector2.Zero, Vector2.One);

    /// <summary>The layers that it shows, one bit each.</summary>
    public int LayerMask { get; set; } = -1;

    public ClearMode Clear { get; set; } = ClearMode.Color;
    public Color Background { get; set; } = Color.Black;

    /// <summary>The texture to render into, or null for the window.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>Replaces the shader of every material in the world. The materials' values still apply.</summary>
    public Shader? ReplacementShader { get; set; }

    /// <summary>Replaces the projection given by the field of view and clip planes. Depth runs from -1 to 1.</summary>
    [NotStored]
    public Matrix4x4? ProjectionOverride { get; set; }

    /// <summary>Replaces the view given by the transform, as for a mirror.</summary>
    [NotStored]
    public Matrix4x4? ViewOverride { get; set; }

    /// <summary>Raised before culling.</summary>
    public readonly Signal<Camera> BeforeCull = new();

    /// <summary>Raised after the viewport is cleared, before drawing.</summary>
    public readonly Signal<Camera> BeforeDraw = new();

    /// <summary>Raised after drawing.</summary>
    public readonly Signal<Camera> AfterDraw = new();

    /// <summary>Renders immediately, even while disabled.</summary>
    public void DrawNow()
    {
        if (!Destroyed)
            Cameras.DrawNow(this);
    }

    /// <summary>Copies another camera's settings, but not its transform or listeners.</summary>
    public void CopySettings(Camera from)
    {
        Depth = from.Depth;
        FieldOfView = from.FieldOfView;
        Near = from.Near;
        Far = from.Far;
        Viewport = from.Viewport;
        LayerMask = from.LayerMask;
        Clear = from.Clear;
        Background = from.Background;
        Target = from.Target;
        ReplacementShader = from.ReplacementShader;
        ProjectionOverride = from.ProjectionOverride;
    }

    protected override void OnEnable() => Cameras.Add(this);

    protected override void OnDisable() => Cameras.Remove(this);

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        ((Camera)copy).CopySettings(this);
    }
}
