/*
 * Blends the local scale between From and To by the Progress of ShiftBase, which falls again on
 * the way back.
 */
using System.Numerics;

namespace Brask.Sarvik.UI;

/// <summary>Lets its object grow or shrink.</summary>
public sealed class ShiftScale : ShiftBase
{
    public Vector3 From = Vector3.One;
    public Vector3 To = Vector3.One;

    protected override void UpdateAction()
    {
        Transform.LocalScale = Vector3.Lerp(From, To, Progress);
        base.UpdateAction();
    }
}
