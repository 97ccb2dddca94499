/*
 * Repositions the blob in OnLateFrame, following the parent bone sideways while replacing its
 * height and rotation with fixed world values.
 */
using System.Numerics;
using Brask.Gameplay.Combat;
using Engine;

namespace Brask.Sarvik;

/// <summary>Keeps a blob shadow flat on the ground below its parent bone.</summary>
public sealed class FootBlob : Component
{
    public Transform? target;

    /// <summary>Euler angles in world space.</summary>
    public Vector3 globalRotation;

    public float height = 0.015f;
    public float blobSize = 1;
    public HeightMode heightMode;

    /// <summary>The transform whose height <see cref="HeightMode.Relative"/> adds to.</summary>
    public Transform? root;

    public enum HeightMode
    {
        Fixed,
        Relative,
    }

    /// <summary>
    /// Use this rather than setting heightMode directly: it also finds the root. In Relative mode
    /// without a root, the ground counts as 0.
    /// </summary>
    public void SetHeightMode(HeightMode mode)
    {
        heightMode = mode;
        if (mode == HeightMode.Relative)
            root ??= GetInParents<CombatActorAnimator>()?.Transform;
    }

    protected override void OnStart()
    {
        target = Transform.Parent;
        if (Get<FXVisibilityTracker>() == null)
            Object.Add<FXCustomVisibilityTracker>();
    }

    protected override void OnLateFrame()
    {
        target ??= Transform.Parent;
        if (target == null)
            return;
        // A missing profile counts as blob shadows being off, and the whole object is deactivated.
        if (RenderProfileManager.GetActiveProfile() is not { postfx_shadows_blob: true })
        {
            Object.Active = false;
            return;
        }
        // With the default height of 0.015, a root at Y 2 puts the blob at 2.015; in Fixed mode it
        // lies at 0.015 wherever the root is.
        float ground = heightMode == HeightMode.Relative ? root?.WorldPosition.Y ?? 0 : 0;
        Transform.WorldPosition = target.WorldPosition with { Y = ground + height };
        Transform.WorldEuler = globalRotation;
        Transform.LocalScale = new Vector3(blobSize);
    }
}
