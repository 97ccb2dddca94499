/*
 * Eases masterAlpha towards 1 or towards the faded value of the render globals, and writes it to
 * the renderer's materials. Hide sets a flag that the next OnFrame consumes, so a caller must
 * repeat it every frame to keep the piece faded. OnStart gathers the materials together with their
 * queues, which OnFrame needs to restore the drawing order.
 */
using Engine;

namespace Brask;

/// <summary>Fades a piece of scenery while it stands in front of the camera.</summary>
public sealed class EnvironmentAlphaController : Component
{
    private const float SmoothSeconds = 0.1f;
    private const float OpaqueFrom = 0.99f;

    /// <summary>A faded piece is drawn after the solid scenery that shows through it.</summary>
    private const int FadedQueue = 100;

    private static readonly UniformName masterAlphaId = "_MasterAlpha", fadedKeyword = "MASTER_ALPHA_ON";

    private (Material Material, int Queue)[] environmentMaterial = [];
    private bool toggleHide;
    private float velocity;

    public float masterAlpha { get; private set; } = 1;

    /// <summary>Counts for one frame.</summary>
    public void Hide() => toggleHide = true;

    protected override void OnStart()
    {
        if (Get<Renderer>() is { } renderer)
            environmentMaterial = [.. renderer.SharedMaterials.Select((_, i) => renderer.OwnMaterial(i)).Select(material => (material, material.Queue))];
    }

    protected override void OnFrame()
    {
        // Without render globals the wanted alpha is 1, so Hide then has no effect.
        float wantedAlpha = toggleHide ? RenderGlobals.Instance?.EnvironmentAlpha ?? 1 : 1;
        toggleHide = false;
        if (masterAlpha == wantedAlpha)
            return;
        masterAlpha = Ease.Smooth(masterAlpha, wantedAlpha, ref velocity, SmoothSeconds, Clock.Delta);
        // At 0.98 the piece is drawn in the faded queue; at 0.995 it already has its own queue
        // back.
        bool isFaded = masterAlpha < OpaqueFrom;
        foreach (var (material, queue) in environmentMaterial)
        {
            material.Set(masterAlphaId, masterAlpha);
            material.Set(fadedKeyword, isFaded);
            material.Queue = isFaded ? FadedQueue : queue;
        }
    }
}
