using System.Numerics;

namespace Engine;

/// <summary>A joint that clips turn and shift, and the mix of what they ask for in this frame.</summary>
/// <param name="place">Where it stands by nature, relative to its parent.</param>
/// <param name="scale">What shifts are multiplied by to fit the figure.</param>
internal sealed class AnimatedJoint(Transform transform, Vector3 place, float scale)
{
    private Vector4 turn;
    private Vector3 shift;
    private float weight;
    private bool isShifted;

    public void Add(JointTrack track, float time, float share)
    {
        weight += share;
        AddTurn(track.Turn is { } turns ? Vector4.Normalize(turns.At(time)) : Vector4.UnitW, share);
        if (track.Shift is { } shifts)
        {
            isShifted = true;
            shift += shifts.At(time).AsVector3() * (scale * share);
        }
    }

    /// <summary>Clips that leave it alone let it stand by nature.</summary>
    public void Show()
    {
        if (weight < 1)
            AddTurn(Vector4.UnitW, 1 - weight);
        transform.LocalRotation = Vector4.Normalize(turn).AsQuaternion();
        if (isShifted)
            transform.LocalPosition = place + shift;
        Clear();
    }

    /// <summary>Lays the mix over what is shown already, as far as it weighs.</summary>
    public void ShowOver()
    {
        if (weight > 0)
        {
            var asked = Vector4.Normalize(turn).AsQuaternion();
            transform.LocalRotation = weight < 1 ? Quaternion.Lerp(transform.LocalRotation, asked, weight) : asked;
            if (isShifted)
                transform.LocalPosition = Vector3.Lerp(transform.LocalPosition, place + shift / weight, MathF.Min(weight, 1));
        }
        Clear();
    }

    /// <summary>A rotation and its negative are the same: the one on the side of the others is taken.</summary>
    private void AddTurn(Vector4 asked, float share) => turn += asked * (Vector4.Dot(turn, asked) < 0 ? -share : share);

    private void Clear() => (turn, shift, weight) = (default, default, 0);
}
